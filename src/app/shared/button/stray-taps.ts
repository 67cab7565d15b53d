/** The two taps of a double tap come within this time. */
const MOST_MS = 500;
const MOST_PIXELS = 24;
/** Whoever wants to go two steps looks at the first one before. */
const AT_ONCE_MS = 300;
/** Buttons that may stay where they are from one step to the next. */
const STEPS = '.i-back, .brand-button';

/**
 * Whoever taps twice means what the first tap has hit, not what has come into its place since, such as the button of
 * the next step, or "Confirmar" where "Pagar" was. And they mean one step.
 */
export function ignoreStrayTaps(): void {
  let last: MouseEvent | undefined;
  let isSecond = false;
  let tapped: Element = document.body;
  let meant = tapped;
  let hasStepped = false;
  document.addEventListener(
    'pointerdown',
    (event) => {
      // iPhones count no taps.
      isSecond = event.pointerType === 'touch' && !!last && isNear(event, last);
      tapped = (event.target as Element).closest('button, a, label') ?? (event.target as Element);
    },
    { capture: true },
  );
  document.addEventListener(
    'click',
    (event) => {
      // Keys and the app itself press buttons, too.
      if (!event.detail) return;
      const isAtOnce = !!last && event.timeStamp - last.timeStamp < AT_ONCE_MS;
      last = event;
      const isRepeated = event.detail > 1 || isSecond;
      if (!isRepeated) {
        meant = tapped;
        hasStepped = false;
      }
      const isStep = tapped.matches(STEPS);
      const isAnotherStep = isStep && hasStepped && isAtOnce;
      hasStepped ||= isStep;
      // Of a tap on a dead button, the browser tells only what lies behind it.
      if (meant.contains(tapped) && !isAnotherStep) return;
      event.preventDefault();
      event.stopPropagation();
    },
    { capture: true },
  );
}

function isNear(one: MouseEvent, other: MouseEvent): boolean {
  const distance = Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY);
  return one.timeStamp - other.timeStamp < MOST_MS && distance < MOST_PIXELS;
}
