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

const Calendar = registerPlugin<{ createEventWithPrompt(event: object): Promise<unknown> }>(
  'CapacitorCalendar',
);

/** Opens a form in which the customer saves the event: an iPhone's own, or a web calendar's. */
export async function saveInCalendar(event: CalendarEvent): Promise<void> {
  if (!isNativePlatform('ios')) {
    window.open(getGoogleEventLink(event), '_blank', 'noopener');
    return;
  }
  const { title, location, description } = event;
  const start = dateConvert(event.start);
  const end = new Date(start);
  end.setDate(end.getDate() + 1);
  await Calendar.createEventWithPrompt({
    title,
    location,
    description,
    startDate: start.getTime(),
    endDate: end.getTime(),
  });
}
