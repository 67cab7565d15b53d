import { isNativePlatform } from './platform';

/** For functions that name no version of their own. */
const OLDEST = { android: '6.18.3', ios: '60.18' };

/** Whether the phone's app is new enough for a function. A browser always is. */
export function isNewEnough(installed: string, required: { android?: string; ios?: string }): boolean {
  if (isNativePlatform('android')) return reaches(installed, required.android ?? OLDEST.android);
  if (isNativePlatform('ios')) return reaches(installed, required.ios ?? OLDEST.ios);
  return true;
}

/** Version parts compare as numbers; parts that the installed version lacks do not count. */
function reaches(installed: string, minimum: string): boolean {
  const parts = installed.split('.').map(Number);
  const required = minimum.split('.').map(Number);
  const differs = parts.findIndex((part, position) => part !== required[position]);
  return differs < 0 || differs >= required.length || parts[differs] > required[differs];
}
