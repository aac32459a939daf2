import { Component } from '../core/Component.ts';
import { display } from '../display.ts';
import { cover } from '../input/cover.ts';

/**
 * A web page that lies over the node, above everything that the game draws; `shown` hides it while it loads on.
 * Raises "loaded" on the node once the page is there, and nothing if it can't be reached.
 */
export class WebView extends Component {
  private address = '';
  private page: HTMLIFrameElement | null = null;

  get url(): string {
    return this.address;
  }

  /** http and https only; anything else shows nothing. */
  set url(value: string) {
    this.address = value;
    this.close();
    if (this.enabledInHierarchy) void this.open();
  }

  protected override onEnable(): void {
    void this.open();
  }

  protected override lateUpdate(): void {
    if (!this.page) return;
    cover(this.page, this.node);
    this.page.style.visibility = this.node.shown ? 'visible' : 'hidden';
  }

  protected override onDisable(): void {
    this.close();
  }

  private close(): void {
    this.page?.remove();
    this.page = null;
  }

  private async open(): Promise<void> {
    const { canvas } = display;
    if (!canvas || !/^https?:/.test(this.address)) return;
    const { address } = this;
    const page = document.createElement('iframe');
    this.page = page;
    page.referrerPolicy = 'no-referrer';
    page.sandbox.add('allow-scripts', 'allow-forms', 'allow-popups');
    // A page from the game's own address must not reach what the game keeps.
    if (new URL(address).origin !== location.origin) page.sandbox.add('allow-same-origin');
    Object.assign(page.style, {
      position: 'fixed',
      border: 'none',
      background: '#fff',
      visibility: 'hidden',
      // Browsers that draw in software leave a hole in the canvas near a page that is fully opaque.
      opacity: '0.999',
    });
    page.src = address;
    const loaded = new Promise((resolve) => page.addEventListener('load', resolve, { once: true }));
    (canvas.parentElement ?? document.body).append(page);
    // The frame "loads" the browser's error page too.
    const answers = fetch(address, { mode: 'no-cors', credentials: 'omit' }).then(
      () => true,
      () => false,
    );
    await loaded;
    if ((await answers) && this.page === page) this.node.emit('loaded', this);
  }
}
