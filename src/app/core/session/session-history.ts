import { BrowserPlatformLocation, type LocationChangeListener } from '@angular/common';
import { Service } from '@angular/core';
import { HANDED_RECORDS_KEY, keepInSession } from './session-keys';

/** What the router keeps with an entry of the browser's history: its own number, and what the page was handed. */
interface EntryState {
  navigationId?: number;
  visit?: { id: string };
  [field: string]: unknown;
}

/** About as many entries as browsers keep. */
const MAX_RECORDS = 50;

/**
 * The browser's history outlives the session, and whoever uses the tab next can read it. So an entry only names the
 * visit, and what the page was handed, such as an account or a code, is kept where the session's end takes it away.
 */
@Service({ autoProvided: false })
export class SessionHistory extends BrowserPlatformLocation {
  /** The history's entry for the page that the customer is on. */
  private entry: EntryState | null = null;

  override pushState(state: unknown, title: string, url: string): void {
    super.pushState(this.mark(state as EntryState), title, url);
  }

  override replaceState(state: unknown, title: string, url: string): void {
    super.replaceState(this.mark(state as EntryState), title, url);
  }

  override getState(): unknown {
    return bringBack(super.getState() as EntryState);
  }

  override onPopState(listener: LocationChangeListener): VoidFunction {
    return super.onPopState(({ type, state }) => listener({ type, state: bringBack(state as EntryState) }));
  }

  /** When the next page can't be opened, the router puts back the number of the one before, and nothing else. */
  private mark(state: EntryState | null): EntryState | null {
    const isPutBack = !!this.entry?.visit && !state?.visit && state?.navigationId === this.entry.navigationId;
    if (!isPutBack) this.entry = putAway(state);
    return this.entry;
  }
}

function putAway(state: EntryState | null): EntryState | null {
  if (!state?.visit) return state;
  const { navigationId, visit, ...record } = state;
  const records = readRecords().filter(([id]) => id !== visit.id);
  records.push([visit.id, record]);
  keepInSession(HANDED_RECORDS_KEY, JSON.stringify(records.slice(-MAX_RECORDS), markDate));
  return { navigationId, visit };
}

/** A visit whose record is gone is none: its page would open with nothing to show. */
function bringBack(state: EntryState | null): EntryState | null {
  if (!state?.visit) return state;
  const { navigationId, visit } = state;
  const [, record] = readRecords().find(([id]) => id === visit.id) ?? [];
  return record ? { ...record, navigationId, visit } : { navigationId };
}

function readRecords(): [id: string, record: object][] {
  return JSON.parse(sessionStorage.getItem(HANDED_RECORDS_KEY) ?? '[]', reviveDate);
}

function markDate(this: Record<string, unknown>, key: string, value: unknown): unknown {
  return this[key] instanceof Date ? { $date: value } : value;
}

function reviveDate(_key: string, value: { $date?: string } | null): unknown {
  return value?.$date ? new Date(value.$date) : value;
}
