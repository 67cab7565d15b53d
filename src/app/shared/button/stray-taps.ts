/**
 * Whoever taps twice means what the first tap has hit, not what has come into its place since, such as the button of
 * the next step.
 */
export function ignoreStrayTaps(): void {
  let tapped: Element;
  let meant: Element;
  document.addEventListener(
    'pointerdown',
    ({ target }) => {
      tapped = (target as Element).closest('button, a, label') ?? (target as Element);
    },
    { capture: true },
  );
  document.addEventListener(
    'click',
    (event) => {
      if (event.detail < 2) meant = tapped;
      if (tapped === meant) return;
      event.preventDefault();
      event.stopPropagation();
    },
    { capture: true },
  );
}
