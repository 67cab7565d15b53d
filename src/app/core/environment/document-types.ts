import { Environment } from './environment';

export interface DocumentTypeOption {
  label: string;
  value: string;
  /** Digits of a document number of this kind. */
  length: number;
}

export const DocumentTypes = {
  DNI: { label: 'DNI', value: Environment.DNI_CODE, length: 8 },
  FOREIGN_CARD: { label: 'Carné Extranjería', value: Environment.FOREIGN_CARD_CODE, length: 9 },
} as const satisfies Record<string, DocumentTypeOption>;

export const documentTypeOptions: DocumentTypeOption[] = [DocumentTypes.DNI, DocumentTypes.FOREIGN_CARD];
