/**
 * Writes a PDF by hand: lines are cut into pages, pages become numbered objects, and a table of
 * byte offsets at the end lets a reader find each object.
 */
const LINE = 16;
const PAGE = { width: 595, height: 842, margin: 56 };
/**
 * (842 - 112) / 16 is 45.6, so 45 lines fit on a page.
 */
const LINES = Math.floor((PAGE.height - 2 * PAGE.margin) / LINE);

/** A PDF of plain lines in a fixed-width typeface. */
export function createPdf(lines: string[]): Buffer {
  const pages = Array.from({ length: Math.ceil(lines.length / LINES) }, (_, page) =>
    lines.slice(page * LINES, (page + 1) * LINES),
  );
  // Objects are numbered from 1: catalogue, list of pages, typeface, then each page and what is on it.
  const pageNumbers = pages.map((_, index) => 4 + 2 * index);
  // The order fixes the numbers: the first page is object 4 and its content 5, the next 6 and 7.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${pageNumbers.map((number) => `${number} 0 R`).join(' ')}] /Count ${pages.length} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Courier /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((page, index) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${PAGE.width} ${PAGE.height}]` +
        ` /Resources << /Font << /F1 3 0 R >> >> /Contents ${pageNumbers[index] + 1} 0 R >>`,
      writeStream(page),
    ]),
  ];

  let file = '%PDF-1.4\n';
  // Appends each object while noting where it starts. Character counts serve as byte offsets
  // because latin1 writes one byte per character. Ten digits are the width that the table demands.
  const offsets = objects.map((object, index) => {
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return String(offset).padStart(10, '0');
  });
  const start = file.length;
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  file += offsets.map((offset) => `${offset} 00000 n \n`).join('');
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF\n`;
  return Buffer.from(file, 'latin1');
}

function writeStream(lines: string[]): string {
  // Parentheses delimit PDF strings, so they and the backslash are escaped.
  const texts = lines.map((line) => `(${line.replace(/[\\()]/g, '\\$&')}) Tj T*`);
  const start = `BT /F1 10 Tf ${LINE} TL ${PAGE.margin} ${PAGE.height - PAGE.margin} Td`;
  const content = [start, ...texts, 'ET'].join('\n');
  return `<< /Length ${content.length} >>\nstream\n${content}\nendstream`;
}
