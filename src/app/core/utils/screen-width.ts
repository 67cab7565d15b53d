import { AppConstants } from '@app/core/constants/app-constants';

/** Whether pages have their wide layout, as style sheets give them from 769 pixels on. */
export function isWideScreen(): boolean {
  return window.innerWidth >= AppConstants.Breakpoints.TABLET;
}
