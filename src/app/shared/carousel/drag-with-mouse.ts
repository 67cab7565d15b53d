/** A click may wander as far. */
const CLICK_PX = 4;

/** Lets a mouse push a row along, as a finger does. Figures in it can still be marked, to copy them. */
export function dragWithMouse(row: HTMLElement): void {
  row.addEventListener('selectstart', (event) => {
    if (!isFigure(event.target)) event.preventDefault();
  });
  // The browser's own way to drag a link or a picture.
  row.addEventListener('dragstart', (event) => event.preventDefault());
  row.addEventListener('pointerdown', ({ pointerId, pointerType, button, target, clientX: from }) => {
    if (pointerType !== 'mouse' || button || isFigure(target)) return;
    const { scrollLeft } = row;
    const end = new AbortController();
    const follow = ({ clientX, buttons }: PointerEvent) => {
      if (!buttons) return end.abort();
      const way = clientX - from;
      if (!row.hasPointerCapture(pointerId)) {
        if (Math.abs(way) < CLICK_PX) return;
        // The click at the end is the row's then, and opens no slide.
        row.setPointerCapture(pointerId);
        row.classList.add('dragged');
      }
      row.scrollTo({ left: scrollLeft - way, behavior: 'instant' });
    };
    end.signal.addEventListener('abort', () => row.classList.remove('dragged'));
    row.addEventListener('pointermove', follow, { signal: end.signal });
    row.addEventListener('pointerup', () => end.abort(), { signal: end.signal });
  });
}

function isFigure(target: EventTarget | null): boolean {
  const element = target instanceof Text ? target.parentElement : (target as Element);
  return !!element?.closest('dd');
}
