import { director } from '#engine/core/director';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { offerToHost } from '../host/hostCallableClasses.ts';

/** What the host tells of its web pages. */
export class WebViewModule {
  /** Whoever opened a page waits for "WebViewDismiss" on the director's events, not on the game's event hub. */
  static WebViewControllerDidDismiss(): void {
    console.log('==>> 开始发送关闭WebView的事件');
    director.events.emit(ALLEVENTENUM.WebViewDismiss);
  }
}

offerToHost(WebViewModule, ['WebViewControllerDidDismiss']);
