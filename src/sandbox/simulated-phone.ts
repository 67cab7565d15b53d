import { startPhone } from './phone/phone';

// Runs before the app's first line: the shell's libraries look for a phone only once.
const KEY = 'sandbox.phone';

const asked = new URLSearchParams(location.search).get('phone');
if (asked) sessionStorage.setItem(KEY, asked);

const platform = sessionStorage.getItem(KEY);
if (platform === 'android' || platform === 'ios') startPhone(platform);
