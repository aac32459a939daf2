import { Collector } from './Collector.ts';

interface ReporterSettings {
  address: string;
  /** Added to every event of the page. */
  pageProperties: Record<string, unknown>;
}

/** Analytics events of the web build. */
export class WebReporter {
  private readonly collector: Collector;
  private userId = '';

  constructor(private readonly settings: ReporterSettings) {
    this.collector = new Collector(settings.address);
    this.track('$pageview');
  }

  track(event: string, properties: Record<string, unknown> = {}): void {
    this.collector.send({
      event,
      time: Date.now(),
      userId: this.userId,
      properties: { ...this.settings.pageProperties, ...properties },
    });
  }

  /** Later events are this user's. */
  login(userId: string): void {
    this.userId = userId;
  }
}
