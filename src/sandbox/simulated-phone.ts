// Set before the app's first line runs: the shell's libraries read it once.
const KEY = 'sandbox.phone';

const asked = new URLSearchParams(location.search).get('phone');
if (asked) sessionStorage.setItem(KEY, asked);

const platform = sessionStorage.getItem(KEY);
if (platform === 'android' || platform === 'ios') {
  Object.assign(window, { CapacitorCustomPlatform: { name: platform } });
}
