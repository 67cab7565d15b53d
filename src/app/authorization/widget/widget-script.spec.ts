import { loadWidgetScript } from './widget-script';

test('a widget that appears only after its script has loaded is waited for', async () => {
  vi.useFakeTimers();
  const loading = loadWidgetScript('https://widgets.example/bundle.js', 'lateWidget');
  document.querySelector('script[src*="widgets.example"]')!.dispatchEvent(new Event('load'));
  const lateWidget = {};
  Object.assign(window, { lateWidget });
  await vi.advanceTimersByTimeAsync(500);
  await expect(loading).resolves.toBe(lateWidget);
  vi.useRealTimers();
});
