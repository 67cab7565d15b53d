import { registerPlugin } from '@capacitor/core';
import { dateConvert, getGoogleEventLink } from '@app/core/utils/dates';
import { isNativePlatform } from './platform';

/** An all-day event. */
interface CalendarEvent {
  title: string;
  location: string;
  description: string;
  /** DD/MM/YYYY */
  start: string;
}

const Calendar = registerPlugin<{
  requestPermissions(options: { permissions: ['writeCalendar'] }): Promise<unknown>;
  createEventInteractively(event: object): Promise<unknown>;
}>('Calendar');

/** Opens a form in which the customer saves the event: an iPhone's own, or a web calendar's. */
export async function saveInCalendar(event: CalendarEvent): Promise<void> {
  if (!isNativePlatform('ios')) {
    window.open(getGoogleEventLink(event), '_blank', 'noopener');
    return;
  }
  const { title, location, description: notes } = event;
  const start = dateConvert(event.start);
  const end = new Date(start);
  end.setDate(end.getDate() + 1);
  const dates = { startDate: start.getTime(), endDate: end.getTime() };
  try {
    // Without it the plugin finds no calendar to begin with.
    await Calendar.requestPermissions({ permissions: ['writeCalendar'] });
    await Calendar.createEventInteractively({ title, location, notes, ...dates });
  } catch {
    // The customer closed the form, or does not let the app write.
  }
}
