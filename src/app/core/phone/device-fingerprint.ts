import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { readDeviceClass, readSystem } from './user-agent';

/** In place of a device id, in the shape of a UUID: the same for every device with the same kind of browser. */
export function genDeviceUUID(userAgent: string): string {
  const system = readSystem(userAgent).name;
  const deviceClass = readDeviceClass(userAgent);
  const has = (mark: RegExp) => mark.test(userAgent);
  const facts = [
    system.split(' ')[0],
    system,
    has(/Android/),
    true, // What the text says is taken at its word.
    has(/Silk-Accelerated=true/),
    has(/Kindle|Silk/),
    has(/CaptiveNetworkSupport/),
    deviceClass === 'DESKTOP',
    deviceClass === 'MOBILE',
    deviceClass === 'TABLET',
    has(/Windows/),
    has(/Linux/),
    has(/Linux x86_64/),
    has(/Mac OS X/),
    has(/CrOS/),
    has(/iPad/),
    has(/iPhone/),
    has(/iPod/),
    has(/Smart-?TV/i),
    has(/Touch/),
  ];
  const hash = bytesToHex(md5(utf8ToBytes(facts.join(':'))));
  const groups = [hash.slice(0, 8), hash.slice(8, 12), `4${hash.slice(12, 15)}`, `b${hash.slice(15, 18)}`];
  return [...groups, hash.slice(20)].join('-');
}
