const MARGIN = 16;

/** Draws a receipt as a PNG picture (a data address), on a ground of its own and sharp on any phone. */
export async function drawReceipt(receipt: HTMLElement): Promise<string> {
  const { toPng } = await import('html-to-image');
  const draw = () =>
    toPng(receipt, {
      pixelRatio: 3,
      // A picture opens no explanation.
      filter: ({ nodeName }) => nodeName !== 'APP-SIMPLE-TOOLTIP',
      width: receipt.offsetWidth + 2 * MARGIN,
      height: receipt.offsetHeight + 2 * MARGIN,
      style: {
        margin: '0',
        padding: `${MARGIN}px`,
        boxSizing: 'border-box',
        background: getComputedStyle(receipt).getPropertyValue('--color-page'),
      },
    });
  // Apple's browsers leave out fonts and colours the first time.
  if (navigator.vendor.startsWith('Apple')) await draw();
  return draw();
}
