import { director } from '#engine/core/director';
import { Dialog, DialogIp } from '../../app/popups/Dialog.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { type CfgTeachingLevel, CfgTeachingLevels } from '../../data/config/configs.ts';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { PopupResPath } from '../../data/paths.ts';
import { platform } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';

/** The video closes at its end. */
const CLOSE = 1;

export const videoOf = (chapterId: number | undefined) =>
  Object.values(CfgTeachingLevels).find(({ topicId }) => topicId === chapterId);

/** Plays the video that explains the chapter of a level, or tells that there is none yet. */
export function playTeachVideo(idx: number, onEnd?: () => void): void {
  const video = videoOf(travelTable.getTravelByIdx(idx)?.chapterId);
  if (video) tryPlayVideo(video, onEnd);
  else {
    onEnd?.();
    tellThatNoneIsReady();
  }
}

export function tryPlayVideo(video: CfgTeachingLevel, onEnd?: () => void): void {
  const end = () => {
    reportWatched(video);
    onEnd?.();
  };
  playFilm(video.url, end, onEnd);
}

/** The game's music gives way to the film, and comes back also when the film can't be opened. */
export function playFilm(url: string, onEnd = () => {}, onFailure = () => {}): void {
  const music = AudioController.Instance;
  const notice = {};
  if (platform.os === 'ios') {
    music.stopBackgroundMusic();
    const end = () => {
      music.resumeBackgroundMusic();
      onEnd();
    };
    eventCenter.once(ALLEVENTENUM.VideoPlayFinished, end, notice);
  } else {
    // The end of a film is known by nothing but the game's return to the foreground.
    director.events.once('show', onEnd, notice);
  }
  ApiServiceManager.playVideo(url, CLOSE, undefined, () => {
    eventCenter.targetOff(notice);
    director.events.offOwner(notice);
    if (platform.os === 'ios') music.resumeBackgroundMusic();
    onFailure();
  });
}

function reportWatched({ id, name }: CfgTeachingLevel): void {
  if (!services.isUserLogin()) return;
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
