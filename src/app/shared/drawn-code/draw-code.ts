import encode from 'jsbarcode';
import { create } from 'qrcode';

/** The black parts of a code, as a path in the code's own smallest units. */
export interface CodeDrawing {
  width: number;
  height: number;
  path: string;
}

/** Loaded with the first code to draw: both encoders come with it. */
export function drawCode(code: string, type: string): CodeDrawing {
  const rows = type === 'qrcode' ? encodeQr(code) : [encodeBarcode(code)];
  const bars = rows.flatMap((row, y) =>
    Array.from(row.matchAll(/1+/g), ({ 0: { length }, index }) => `M${index} ${y}h${length}v1h-${length}z`),
  );
  return { width: rows[0].length, height: rows.length, path: bars.join('') };
}

/** Answers black as 1 and white as 0, as do the rows of a QR code. */
function encodeBarcode(code: string): string {
  const result: { encodings?: { data: string }[] } = {};
  encode(result, code, { format: 'CODE128' });
  return result.encodings!.map(({ data }) => data).join('');
}

function encodeQr(code: string): string[] {
  const { size, data } = create(code, { errorCorrectionLevel: 'M' }).modules;
  return Array.from({ length: size }, (_, row) => data.slice(row * size, (row + 1) * size).join(''));
}
