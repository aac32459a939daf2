import { type DeviceInfo, deviceInfo } from './host/deviceInfo.ts';
import type { CrashReporter } from './reports/CrashReporter.ts';
import { Sensors } from './reports/Sensors.ts';
import { NetworkModuleBase } from './transport/NetworkModuleBase.ts';

/** What the game's parts use of the application object. */
export interface Application {
  readonly deviceInfo: DeviceInfo;
  /** The device's group in comparisons of variants; empty until start-up knows it. */
  ABTag: string;
  network: NetworkModuleBase;
  sensors: Sensors;
  /** Stays empty unless someone starts it. */
  crashReporter?: CrashReporter;
}

/** The application object. Until it loads, and in tests, a bare one stands in whose requests answer nothing. */
export let tumi: Application = {
  deviceInfo,
  ABTag: '',
  network: new NetworkModuleBase(),
  sensors: new Sensors(),
};

/** Called once, when the application object loads. */
export function installApplication(application: Application): void {
  tumi = application;
  Object.defineProperty(globalThis, 'tumi', { value: application, configurable: import.meta.env?.DEV });
}
