import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { platform } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { deviceInfo } from '../host/deviceInfo.ts';
import { GlobalEnvironmentManager } from '../transport/GlobalEnvironmentManager.ts';
import { Collector } from './Collector.ts';

/** Settings of the build: the collector's origin and a public key for each platform. */
function collectorAddress(): string {
  const { VITE_CRASH_HOST, VITE_CRASH_KEY_NATIVE, VITE_CRASH_KEY_WEB } = import.meta.env ?? {};
  if (!VITE_CRASH_HOST) return '';
  return platform.kind === 'native'
    ? `${VITE_CRASH_HOST}/95?key=${VITE_CRASH_KEY_NATIVE}`
    : `${VITE_CRASH_HOST}/74?key=${VITE_CRASH_KEY_WEB}`;
}

/** Sends messages and loading times of the web build to a collector. The native app's host reports its own crashes. */
export class CrashReporter {
  private instance: Collector | undefined;
  private scope: Record<string, unknown> = {};

  init(): void {
    this.instance = new Collector(collectorAddress());
    const env = GlobalEnvironmentManager.Instance.getCurrentEnvironment();
    this.scope = { release: `tumicalculate@${deviceInfo.applicationVersion}`, env };
    eventCenter.on(ALLEVENTENUM.UserDataPrepared, () => {
      this.scope.user = { ucId: services.userModel()?.ucId, env };
    });
    new PerformanceObserver((list) => {
      for (const entry of list.getEntries()) this.send({ trace: entry.toJSON() });
    }).observe({ type: 'navigation', buffered: true });
  }

  captureMessage(message: string): void {
    if (this.instance) this.send({ message });
    else console.warn('the crash reporter is not started');
  }

  private send(record: object): void {
    this.instance?.send({ ...this.scope, ...record });
  }
}
