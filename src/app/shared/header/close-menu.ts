import { createAnimation, menuController } from '@ionic/core/components';
import { delay } from '@app/core/utils/waiting';

const FRAME_MS = 16;

/**
 * For customers who like no motion, before a menu opens. Ionic's slide of no length can miss its own end, as when a window
 * opens: the menu would then cover the page for good.
 */
export function respectStillness(): void {
  if (!matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  menuController.registerAnimation('overlay', ({ menuInnerEl, backdropEl }) =>
    createAnimation().addAnimation([
      createAnimation().addElement(menuInnerEl).afterStyles({ transform: 'none' }),
      createAnimation().addElement(backdropEl).afterStyles({ opacity: '0.2' }),
    ]),
  );
}

/** A menu that is still sliding in takes no notice of a quick thumb's `close`, and would stay. */
export async function closeMenu(): Promise<void> {
  while (await menuController.isAnimating()) await delay(FRAME_MS);
  await menuController.close();
}
