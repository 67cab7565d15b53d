/*
 * Runs real navigations past the recorder's subscription and notes each order together with the
 * address the router had at that moment.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { Environment } from '@app/core/environment/environment';
import { startSessionRecording } from './session-recording';

it('the session recorder rests before an address gets a code, and until it is gone', async () => {
  const { ENV, SESSION_RECORDING_ID } = Environment;
  // Without both values the start returns early. They are read once, at its beginning, so they can
  // be put back right after it.
  Object.assign(Environment, { ENV: 'production', SESSION_RECORDING_ID: 'o-1-na1' });
  TestBed.configureTestingModule({ providers: [provideRouter([{ path: '**', children: [] }])] });
  const router = TestBed.inject(Router);
  await startSessionRecording(router);
  Object.assign(Environment, { ENV, SESSION_RECORDING_ID });

  const orders: string[] = [];
  // At `NavigationStart` the router still has the old address: "shutdown at /home/points" proves
  // that the recorder stopped before the code appeared.
  Object.assign(window, { FS: (order: string) => orders.push(`${order} at ${router.url}`) });
  await router.navigateByUrl('/home/points');
  await router.navigateByUrl('/home/gift-card;code=GC-1234');
  await router.navigateByUrl('/home');
  expect(orders).toEqual(['restart at /home/points', 'shutdown at /home/points', 'restart at /home']);
});
