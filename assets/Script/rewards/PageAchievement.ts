import { openPage } from '../app/popups/openPage.ts';
import { PopupBaseView } from '../app/popups/PopupBaseView.ts';
import { AudioClips } from '../app/sound/AudioClips.ts';
import { AudioController } from '../app/sound/AudioController.ts';
import { TumiCustomEvent } from '../data/events/AllEventEnum.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import { PopupResPath } from '../data/paths.ts';
import { isPREVIEW } from '../data/platform.ts';
import { tumi } from '../net/tumi.ts';
import { UserCenter } from '../user/UserCenter.ts';

interface VideoList extends PopupBaseView {
  SetReferrer(referrer: string): void;
}

const SCREEN = '成就页面';

/** Leads to the teaching videos, the cups and the book of badges. */
export class PageAchievement extends PopupBaseView {
  protected override onLoad(): void {
    super.onLoad();
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: SCREEN });
  }

  onVideoTap(): void {
    tap('点击知识点讲解');
    openPage<VideoList>(PopupResPath.TeachingVideoList, 'TeachingVideoList', (list) =>
      list?.SetReferrer('成就入口'),
    );
  }

  onCUPTap(): void {
    tap('点击陈列柜入口');
    openOwn(PopupResPath.CupList, 'CupList');
  }

  onAchievementTap(): void {
    tap('点击成就本入口');
    openOwn(PopupResPath.PageAchievementBook, 'PageAchievementBook');
  }
}

/** What belongs to a child needs an account. */
function openOwn(path: string, view: string): void {
  if (UserCenter.Instance.isUserLogin() || isPREVIEW) openPage(path, view);
  else eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
}

function tap(element: string): void {
  tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: element });
  void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
}
