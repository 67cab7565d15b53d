import { settings } from '@settings';

export const BANK_TIME_ZONE = 'America/Lima';

/**
 * A date whose local fields show what the bank's clocks show at `moment`. Customers abroad read the same day and hour as
 * those at home, and as the bank writes.
 */
export function bankClock(moment: Date | number = Date.now()): Date {
  return changeTimezone(new Date(moment), BANK_TIME_ZONE, true);
}

/** Local midnight of a day written as dd/mm/yyyy. */
export function dateConvert(text: string): Date {
  const [day, month, year] = text.split('/').map(Number);
  return new Date(year, month - 1, day);
}

/** What names a last day, written as dd/mm/yyyy, holds until that day is over, by the bank's clocks. */
export function isCurrent({ until }: { readonly until?: string }): boolean {
  return !until || bankClock().setHours(0, 0, 0, 0) <= dateConvert(until).getTime();
}

/** By the bank's clocks. A pattern knows yyyy, MM, dd, HH (hh up to twelve), mm and ss. */
export function formatDate(moment: Date | number, pattern = 'dd/MM/yyyy'): string {
  const clock = bankClock(moment);
  const parts: Record<string, number> = {
    yyyy: clock.getFullYear(),
    MM: clock.getMonth() + 1,
    dd: clock.getDate(),
    HH: clock.getHours(),
    hh: clock.getHours() % 12 || 12,
    mm: clock.getMinutes(),
    ss: clock.getSeconds(),
  };
  return pattern.replace(/yyyy|MM|dd|HH|hh|mm|ss/g, (part) => String(parts[part]).padStart(2, '0'));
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
