import { entriesLike } from '@app/core/utils/shapes';
import type { CloudData } from './cloud-backend';

/** Texts of a flow's failures: flow, then operation, then the bank's code. */
export type ErrorMessagesMap = Record<string, Record<string, Record<string, CloudData>>>;

/** Dialogs for which the bank may have texts of its own. The device keeps them: many tell of a lost connection. */
export const ConfiguredDialogs = ['KWANTA_FAILED_MODAL_PROPS', 'TRANFER_CTS_FAILED_MODAL_PROPS'] as const;

/** A link that a product's page may show. */
export interface InfoLinkConfig {
  isVisible: boolean;
  /** When the link itself is hidden: show the section's general one in its place. */
  isGeneralVisible: boolean;
  infoText: string;
  goTo: string;
  url: string;
}

/** Sections of links, then their keys. */
export type InformationLinks = Record<string, Record<string, InfoLinkConfig>>;

/** The fields that the record itself lists as meant for the dialog, or null when it lists none. */
export function pickInterface(record: CloudData): CloudData | null {
  const fields = entriesLike<string>(record['interface'], '');
  return fields.length ? Object.fromEntries(fields.map((field) => [field, record[field]])) : null;
}

/** The dialog for a failure's code, as far as the bank configured one. */
export function getErrorTransferMessageFromFirebase(
  map: ErrorMessagesMap | undefined,
  code: string,
  flow: string,
  operation: string,
): CloudData | null {
  const entry = map?.[flow]?.[operation]?.[code];
  if (!entry) return null;
  if (entry['interface'] || !entry['message']) return pickInterface(entry);
  return {
    title: 'Ocurrió un error',
    message: entry['message'],
    primaryButtonText: 'Entendido',
    icon: 'i-alert-purple',
  };
}

/** The link to show for a product, an empty record when it is switched off, or null when there is none. */
export function getInfoLinkConfig(
  links: InformationLinks | undefined,
  productKey: string,
  generalKey: string,
  sectionKey: string,
): Partial<InfoLinkConfig> | null {
  const section = links?.[sectionKey];
  if (!section) return null;
  const link = section[productKey];
  if (link?.isVisible) return link;
  return link && !link.isGeneralVisible ? {} : (section[generalKey] ?? null);
}
