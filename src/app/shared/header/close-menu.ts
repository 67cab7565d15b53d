import { menuController } from '@ionic/core/components';
import { delay } from '@app/core/utils/waiting';

const FRAME_MS = 16;

/** A menu that is still sliding in takes no notice of a quick thumb's `close`, and would stay. */
export async function closeMenu(): Promise<void> {
  while (await menuController.isAnimating()) await delay(FRAME_MS);
  await menuController.close();
}
