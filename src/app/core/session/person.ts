/** A customer by their document. */
export interface Person {
  documentType: string;
  documentNumber: string;
}

/** The customer's id in the cloud's documents. */
export function formatUserId({ documentType, documentNumber }: Person): string {
  return `${documentType}-${documentNumber}`;
}
