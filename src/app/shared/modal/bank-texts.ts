import type { StorageService } from '@app/core/phone/storage-service';
import type { ModalOptions } from './modal-options';

/** The texts that the bank has put in the place of the app's own, as the device keeps them. */
export async function preferBankTexts(options: ModalOptions, storage: StorageService): Promise<ModalOptions> {
  const { configuredAs, message, saysWhy } = options;
  const texts = configuredAs && (await storage.get<ModalOptions>(configuredAs));
  return texts ? { ...options, ...texts, ...(saysWhy && { message }) } : options;
}
