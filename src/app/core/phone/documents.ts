import { registerPlugin } from '@capacitor/core';
import { isNative } from './platform';

const FileViewer = registerPlugin<{ openDocumentFromLocalPath(options: { path: string }): Promise<void> }>(
  'FileViewer',
);

export function transformBase64toBlob(base64: string, type = 'application/pdf'): Blob {
  return new Blob([Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))], { type });
}

/** Shows a PDF document that came as base64: in the phone's own viewer, or in a new window. */
export async function openPdf(base64: string, name: string): Promise<void> {
  if (!isNative()) {
    window.open(URL.createObjectURL(transformBase64toBlob(base64)), '_blank');
    return;
  }
  await FileViewer.openDocumentFromLocalPath({ path: await writeCacheFile(`${name}.pdf`, base64) });
}

/** Writes a file that the phone may delete again, and answers its address. */
export async function writeCacheFile(path: string, base64: string): Promise<string> {
  const { Directory, Filesystem } = await import('@capacitor/filesystem');
  return (await Filesystem.writeFile({ path, data: base64, directory: Directory.Cache })).uri;
}
