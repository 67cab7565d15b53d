/** The document that a base64 text holds. */
export function transformBase64toBlob(base64: string, type = 'application/pdf'): Blob {
  return new Blob([Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))], { type });
}

/** Writes a file that the phone may delete again, and answers its address. */
export async function writeCacheFile(path: string, base64: string): Promise<string> {
  const { Directory, Filesystem } = await import('@capacitor/filesystem');
  return (await Filesystem.writeFile({ path, data: base64, directory: Directory.Cache })).uri;
}
