import { createAnimation, type Animation } from '@ionic/angular';
import { isWideScreen } from '@app/core/utils/screen-width';

/** A sheet comes from the foot of a phone; on a wide screen a dialog fades in and rises a little. */
function move(modal: HTMLElement, way: 'in' | 'out'): Animation {
  const away = isWideScreen()
    ? { opacity: 0, transform: 'translateY(16px)' }
    : { transform: 'translateY(100%)' };
  const frames = (gone: object, there: object) =>
    (way === 'in' ? [gone, there] : [there, gone]).map((frame, offset) => ({ ...frame, offset }));

  const root = modal.shadowRoot!;
  return createAnimation()
    .addElement(modal)
    .duration(way === 'in' ? 320 : 200)
    .easing(way === 'in' ? 'cubic-bezier(0.2, 0, 0, 1)' : 'cubic-bezier(0.4, 0, 1, 1)')
    .addAnimation([
      createAnimation()
        .addElement(root.querySelector('ion-backdrop')!)
        .keyframes(frames({ opacity: 0 }, { opacity: 'var(--backdrop-opacity)' })),
      createAnimation()
        .addElement(root.querySelectorAll('.modal-wrapper, .modal-shadow'))
        .keyframes(frames(away, { opacity: 1, transform: 'none' })),
    ]);
}

export const modalEnter = (modal: HTMLElement) => move(modal, 'in');
export const modalLeave = (modal: HTMLElement) => move(modal, 'out');
