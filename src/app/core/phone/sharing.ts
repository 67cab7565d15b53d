import { formatDate } from '@app/core/utils/dates';
import { writeCacheFile } from './documents';
import { isNative, isNativePlatform } from './platform';

/** Puts a picture (a data address) where its owner finds it: the phone's gallery, or the browser's downloads. */
export async function savePicture(picture: string): Promise<void> {
  if (!isNative()) {
    const link = Object.assign(document.createElement('a'), { href: picture, download: 'voucher.png' });
    link.click();
    return;
  }
  const { Media } = await import('@capacitor-community/media');
  const album = isNativePlatform('android') && (await prepareAlbum());
  await Media.savePhoto({ path: picture, ...album });
}

/** Android takes pictures only into an album, and makes none by itself. */
async function prepareAlbum(): Promise<{ albumIdentifier: string; fileName: string }> {
  const { Media } = await import('@capacitor-community/media');
  const name = 'files';
  await Media.createAlbum({ name }).catch(() => {
    // It has been there since the last picture.
  });
  const { path } = await Media.getAlbumsPath();
  return {
    albumIdentifier: `${path}/${name}`,
    fileName: `voucher${formatDate(new Date(), 'yyyyMMddHHmmss')}`,
  };
}

/** Opens the phone's share sheet. That the customer closes it without sharing is no failure. */
export async function share({ text, picture }: { text?: string; picture?: string }): Promise<void> {
  const files = picture && [await writeCacheFile('voucher.png', picture.split(',')[1])];
  const { Share } = await import('@capacitor/share');
  try {
    await Share.share({ text, ...(files && { files }) });
  } catch (failure) {
    if ((failure as Error).message !== 'Share canceled') throw failure;
  }
}
