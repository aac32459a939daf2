import { director } from '#engine/core/director';
import { eventCenter } from '../../app/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../../app/log/QZLog.ts';
import { Dialog, DialogIp } from '../../app/popups/Dialog.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { ALLEVENTENUM } from '../../data/AllEventEnum.ts';
import { type CfgTeachingLevel, CfgTeachingLevels } from '../../data/config/configs.ts';
import { PopupResPath } from '../../data/paths.ts';
import { platform } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';

/** The video closes at its end. */
const CLOSE = 1;

/** Plays the video that explains the chapter of a level, or tells that there is none yet. */
export function playTeachVideo(idx: number): void {
  const travel = services.PVETopicDataManager?.getTravelByIdx(idx);
  if (!travel) return;
  const video = Object.values(CfgTeachingLevels).find(({ topicId }) => topicId === travel.chapterId);
  if (video) tryPlayVideo(video);
  else tellThatNoneIsReady();
}

export function tryPlayVideo(video: CfgTeachingLevel): void {
  if (platform.os === 'ios') {
    AudioController.Instance.stopBackgroundMusic();
    eventCenter.once(ALLEVENTENUM.VideoPlayFinished, () => {
      AudioController.Instance.resumeBackgroundMusic();
      reportWatched(video);
    });
  } else {
    // The end of a video is known by nothing but the game's return to the foreground.
    director.events.once('show', () => reportWatched(video));
  }
  ApiServiceManager.playVideo(video.url, CLOSE);
}

function reportWatched({ id, name }: CfgTeachingLevel): void {
  if (!services.isUserLogin?.()) return;
  ApiServiceManager.reportGuideStage(0, id, name).catch((error) => QZLog.error(LOG_TAG.PVEScene, error));
}

function tellThatNoneIsReady(): void {
  PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, (dialog) =>
    dialog
      ?.setIp(DialogIp.MungSad)
      .setMessage('这道题的知识点讲解打磨中,\n敬请期待!')
      .setNegativeButton('返回', () => dialog.close()),
  );
}
