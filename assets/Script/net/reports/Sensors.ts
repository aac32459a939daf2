import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { platform } from '../../data/platform.ts';
import { EngineMediator } from '../host/EngineMediator.ts';
import { WebReporter } from './WebReporter.ts';

const TRACK_EVENT = 'tumi://com.veltrano.bridge.statistic.GameStatisticHandler/trackEvent';

const collectorHost = import.meta.env?.VITE_ANALYTICS_HOST;
const collector = collectorHost ? `${collectorHost}/sa?project=tumi_matrix` : '';

/** Reports what the child sees and taps. Never fails. */
export class Sensors {
  /** The screen that led here. */
  referrer = '';
  /** The web build's reporter. */
  instance: WebReporter | undefined;

  init(): void {
    if (platform.kind === 'native') return;
    this.instance = new WebReporter({
      address: collector,
      pageProperties: { lob_web: 'calculate', app_name: '图米口算', platform_type: 'H5' },
    });
  }

  trackEvent(eventId: string, properties?: Record<string, unknown>): void {
    const event = JSON.stringify({ eventId, properties });
    QZLog.debug(LOG_TAG.Sensors, 'Sensors->trackEvent() params', event);
    if (platform.kind !== 'native') {
      this.instance?.track(eventId, properties);
      return;
    }
    EngineMediator.getInstance().gameInvokeNativeApi(TRACK_EVENT, event, (reply) => {
      QZLog.debug(LOG_TAG.Sensors, 'trackEvent()->callback', event, reply);
    });
  }
}
