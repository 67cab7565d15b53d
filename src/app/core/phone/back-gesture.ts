import type { BackButtonEvent } from '@ionic/core';

type Answer = () => unknown;

/**
 * In a browser, "back" does what Android's button does in the app: it closes what lies open, or takes one step back on
 * the page, before it leaves the page. Browsers that can't tell where in the history they are always leave.
 */
export function answerBackGesture(): void {
  const { navigation } = window as Partial<Window>;
  if (!navigation) return;
  const here = () => navigation.currentEntry!.index;
  let wentBackFrom: number | undefined;
  let isOwnWay = false;
  let answer: Answer | undefined;

  // Dialogs and the menu.
  for (const opens of ['ionModalWillPresent', 'ionWillOpen']) {
    document.addEventListener(opens, keepBackGestureHere);
  }
  // Firefox calls no way back the customer's. So the app's own ones are known by their call.
  const goBack = history.back.bind(history);
  history.back = () => {
    isOwnWay = navigation.canGoBack;
    goBack();
  };
  navigation.addEventListener('navigate', ({ navigationType, destination }) => {
    if (answer) return;
    const isTraversal = navigationType === 'traverse';
    wentBackFrom = isTraversal && !isOwnWay && destination.index < here() ? here() : undefined;
    if (isTraversal) isOwnWay = false;
  });
  window.addEventListener('popstate', (event) => {
    if (wentBackFrom === undefined) return;
    answer ??= findAnswer();
    if (!answer) return;
    event.stopImmediatePropagation();
    // An impatient thumb may have gone back once more meanwhile.
    if (here() !== wentBackFrom) return history.go(wentBackFrom - here());
    answer();
    answer = wentBackFrom = undefined;
  });
}

/**
 * Call it when there is something to close or to take back. On the first page of a tab the gesture would leave the site
 * without asking anybody.
 */
export function keepBackGestureHere(): void {
  const { navigation } = window as Partial<Window>;
  if (navigation?.canGoBack === false) history.pushState(history.state, '');
}

/** Asks what the way back should do, as Ionic does for Android's button. */
function findAnswer(): Answer | undefined {
  let answer: Answer | undefined;
  // What turns the page or leaves the app stands below.
  let highest = 2;
  const detail: BackButtonEvent['detail'] = {
    register(priority, handler) {
      if (priority < highest) return;
      highest = priority;
      answer = () => handler(() => undefined);
    },
  };
  document.dispatchEvent(new CustomEvent('ionBackButton', { detail }));
  return answer;
}
