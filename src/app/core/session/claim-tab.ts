import { AppConstants } from '@app/core/constants/app-constants';

const { IDLE_SECONDS, TIMEOUT_COUNTDOWN_SECONDS, TIMER_TICK_MS } = AppConstants;

const NAME_KEY = 'tab.name';
const LEFT_KEY = 'tab.left';

/** As long as an app on the screen waits for a touch. */
const AWAY_LIMIT_MS = IDLE_SECONDS * 750 + TIMEOUT_COUNTDOWN_SECONDS * TIMER_TICK_MS;
/** Nobody waits longer for a tab that neither answers nor goes. */
const HANDOVER_LIMIT_MS = 10_000;

/**
 * Keeps this tab's session through a reload, and drops it in two cases before the app finds it. A tab that was closed or
 * led elsewhere comes back with its session, whoever opens it and however late. And a duplicate has a copy: the two would
 * use up each other's tokens, and the one that nobody touches would sign out the other.
 */
export async function claimTab(): Promise<void> {
  // A browser that can't tell its tabs apart opens the app all the same.
  const claimed = dropForeignSession().catch((failure) =>
    console.warn('This tab may share its session', failure),
  );
  // A page can be left before that is done.
  const noteTime = () => sessionStorage.setItem(LEFT_KEY, String(Date.now()));
  const left = new AbortController();
  document.addEventListener('visibilitychange', noteTime, { signal: left.signal });
  // Apple's browsers keep a page that is left, and show it again as it was, whoever has signed out or in meanwhile. So
  // it shows nothing then, and begins anew. The time is that of the first leave.
  const leave = () => {
    noteTime();
    left.abort();
    document.documentElement.hidden = true;
  };
  addEventListener('pagehide', leave, { once: true });
  addEventListener('pageshow', ({ persisted }) => persisted && location.reload());
  await claimed;
}

async function dropForeignSession(): Promise<void> {
  // A browser that is switched off with its computer, or crashes, notes no time: nobody knows how long ago that was.
  const left = Number(sessionStorage.getItem(LEFT_KEY) ?? 0);
  // The clock may have been set back meanwhile.
  const isLate = Math.abs(Date.now() - left) > AWAY_LIMIT_MS;
  const name = sessionStorage.getItem(NAME_KEY);
  if (name && (isLate || !(await hold(name)))) sessionStorage.clear();
  if (!sessionStorage.getItem(NAME_KEY)) {
    const newName = crypto.randomUUID();
    sessionStorage.setItem(NAME_KEY, newName);
    await hold(newName);
  }
}

/**
 * False when another tab has the name: it says so when asked. The page that this one replaces says nothing, and on a
 * busy device takes its time to go. From then on the name is this tab's until it is gone.
 */
function hold(name: string): Promise<boolean> {
  const tabs = new BroadcastChannel(name);
  const waiting = new AbortController();
  return new Promise((resolve, reject) => {
    tabs.onmessage = ({ data }) => data === 'taken' && waiting.abort();
    tabs.postMessage('free?');
    setTimeout(() => waiting.abort(), HANDOVER_LIMIT_MS);
    const untilGone = () => {
      tabs.onmessage = ({ data }) => data === 'free?' && tabs.postMessage('taken');
      resolve(true);
      return new Promise(() => undefined);
    };
    navigator.locks.request(name, { signal: waiting.signal }, untilGone).catch((failure) => {
      tabs.close();
      if (waiting.signal.aborted) resolve(false);
      else reject(failure);
    });
  });
}
