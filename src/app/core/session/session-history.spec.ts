import { TestBed } from '@angular/core/testing';
import { SessionHistory } from './session-history';

it('a page gets back what it was handed, dates too, until the session takes it away', () => {
  TestBed.configureTestingModule({ providers: [SessionHistory] });
  const history = TestBed.inject(SessionHistory);
  const state = { navigationId: 2, visit: { id: 'a' }, number: '3104872956', expires: new Date() };
  for (let visit = 0; visit < 60; visit++) history.pushState({ visit: { id: `before ${visit}` } }, '', '');
  history.pushState(state, '', '');
  history.pushState({ navigationId: 3, visit: { id: 'b' } }, '', '');
  history.replaceState(state, '', '');
  expect(history.getState()).toEqual(state);
  sessionStorage.clear();
  expect(history.getState()).toEqual({ navigationId: 2 });
});
