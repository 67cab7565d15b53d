import { registerPlugin } from '@capacitor/core';
import { isNative } from './platform';

const Clipboard = registerPlugin<{ write(options: { string: string }): Promise<void> }>('Clipboard');

/** Rejects when the text did not get there. */
export async function copyText(text: string): Promise<void> {
  await (isNative() ? Clipboard.write({ string: text }) : navigator.clipboard.writeText(text));
}
