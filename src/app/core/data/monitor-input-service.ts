import { inject, Service } from '@angular/core';
import { Device } from '@capacitor/device';
import { genDeviceUUID } from '@app/core/phone/device-fingerprint';
import { isNative } from '@app/core/phone/platform';
import {
  readArchitecture,
  readBrowser,
  readDevice,
  readDeviceClass,
  readEngine,
  readSystem,
} from '@app/core/phone/user-agent';
import { DeviceService, getPlatformName, type IpInfo } from './device-service';

/** What the bank learns of the device with every operation that matters, under the bank's own names. */
export type MonitorInput = Awaited<ReturnType<typeof describeDevice>>;

/** What the bank learns of the device of somebody who creates or recovers a password. */
export type EnrollmentMonitorInput = Omit<MonitorInput, 'language' | 'architecture'>;

/** Asked for once: it takes a phone longer than all the rest. */
let videoCard: ReturnType<typeof readVideoCard> | undefined;

/** Apart from `DeviceService`, which the login page needs at once. */
@Service()
export class MonitorInputService {
  private readonly device = inject(DeviceService);

  /** The facts that go with a sign-in, a payment or a loan. */
  async getMonitorInput(): Promise<MonitorInput> {
    return describeDevice(await this.device.getIP());
  }
}

async function describeDevice({ ip, country, city, isp }: IpInfo) {
  const { userAgent } = navigator;
  const browser = readBrowser(userAgent);
  const engine = readEngine(userAgent);
  return {
    url: location.host,
    device: readDeviceClass(userAgent),
    firmware: getPlatformName(),
    docName: location.pathname,
    cpuAbi: '',
    finger: '0',
    mobileNumber: '',
    ip,
    navegadorIdenticator: browser.name,
    ...(isNative() ? await readPhone() : readFrom(userAgent)),
    imei: '',
    numberHardwareProcessor: navigator.hardwareConcurrency,
    memoryRam: (navigator as { deviceMemory?: number }).deviceMemory ?? '',
    ...(videoCard ??= readVideoCard()),
    country,
    city,
    isp,
    macAddress: '',
    navegadorVersion: browser.version,
    navegadorVersionMajor: browser.version.split('.')[0],
    engineName: engine.name,
    engineVersion: engine.version,
    language: navigator.language,
    architecture: readArchitecture(userAgent),
  };
}

async function readPhone() {
  const [info, { identifier }] = await Promise.all([Device.getInfo(), Device.getId()]);
  return {
    deviceVersion: info.osVersion,
    deviceId: identifier,
    deviceName: info.manufacturer,
    deviceModel: info.model,
  };
}

function readFrom(userAgent: string) {
  const { vendor, model } = readDevice(userAgent);
  return {
    deviceVersion: readSystem(userAgent).version,
    deviceId: genDeviceUUID(userAgent),
    deviceName: vendor,
    deviceModel: model,
  };
}

function readVideoCard() {
  const context = document.createElement('canvas').getContext('webgl');
  if (!context) return { videoCardVendor: '', videoCardRenderer: '' };
  const names = context.getExtension('WEBGL_debug_renderer_info');
  if (!names) return { videoCardVendor: '', videoCardRenderer: 'no WEBGL_debug_renderer_info' };
  return {
    videoCardVendor: String(context.getParameter(names.UNMASKED_VENDOR_WEBGL)),
    videoCardRenderer: String(context.getParameter(names.UNMASKED_RENDERER_WEBGL)),
  };
}
