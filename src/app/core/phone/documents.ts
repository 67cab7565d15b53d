import { fromBase64 } from '@app/core/utils/bytes';

/** The PDF document that a base64 text holds. */
export function transformBase64toBlob(base64: string): Blob {
  return new Blob([fromBase64(base64)], { type: 'application/pdf' });
}

/** Writes a file that the phone may delete again, and answers its address. */
export async function writeCacheFile(path: string, base64: string): Promise<string> {
  const { Directory, Filesystem } = await import('@capacitor/filesystem');
  return (await Filesystem.writeFile({ path, data: base64, directory: Directory.Cache })).uri;
}
