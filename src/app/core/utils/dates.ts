import { formatDate as formatByLocale } from '@angular/common';
import { settings } from '@settings';

/** Local midnight of a day written as dd/mm/yyyy. */
export function dateConvert(text: string): Date {
  const [day, month, year] = text.split('/').map(Number);
  return new Date(year, month - 1, day);
}

export function formatDate(date: Date | number | string, pattern = 'dd/MM/yyyy'): string {
  return formatByLocale(date, pattern, 'en-US');
}

/**
 * With `reverse`, a date whose local fields show what the clocks of `timeZone` show at `date`; otherwise the
 * moment at which the clocks of `timeZone` show the local fields of `date`.
 */
export function changeTimezone(date: Date, timeZone = 'America/Santiago', reverse = false): Date {
  const wallClock = new Date(date.toLocaleString('en-US', { timeZone, hourCycle: 'h23' }));
  const offset = new Date(date).setMilliseconds(0) - wallClock.getTime();
  return new Date(date.getTime() + (reverse ? -offset : offset));
}

/** Link to a page that offers to save an all-day event. `start` is written as dd/mm/yyyy. */
export function getGoogleEventLink(event: { title: string; description: string; start: string }): string {
  const [day, month, year] = event.start.split('/').map(Number);
  const dates = [day, day + 1].map((one) => calendarDate(Date.UTC(year, month - 1, one))).join('/');
  const text = encodeURIComponent(event.title);
  const details = encodeURIComponent(event.description);
  return `${settings.CALENDAR_EVENT_URL}?action=TEMPLATE&text=${text}&details=${details}&dates=${dates}&trp=false`;
}

/** Calendar days are counted in UTC, so that no device's time zone can move them. */
function calendarDate(time: number): string {
  return new Date(time).toISOString().slice(0, 10).replaceAll('-', '');
}
