import { settings } from '@settings';

/** Local midnight of a day written as dd/mm/yyyy. */
export function dateConvert(text: string): Date {
  const [day, month, year] = text.split('/').map(Number);
  return new Date(year, month - 1, day);
}

/** By the device's clock. A pattern knows yyyy, MM, dd, HH (hh up to twelve), mm and ss. */
export function formatDate(date: Date | number, pattern = 'dd/MM/yyyy'): string {
  const moment = new Date(date);
  const parts: Record<string, number> = {
    yyyy: moment.getFullYear(),
    MM: moment.getMonth() + 1,
    dd: moment.getDate(),
    HH: moment.getHours(),
    hh: moment.getHours() % 12 || 12,
    mm: moment.getMinutes(),
    ss: moment.getSeconds(),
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
