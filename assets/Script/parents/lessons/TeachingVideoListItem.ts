import { Component, type Label, type Sprite } from '#engine';
import { ResourceManager } from '../../app/assets/ResourceManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import type { CfgTeachingLevel } from '../../data/config/configs.ts';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { Utils } from '../../data/tools/Utils.ts';
import { tumi } from '../../net/tumi.ts';
import { tryPlayVideo } from '../../user/home/teachingVideo.ts';
import { UserCenter } from '../../user/UserCenter.ts';

const TITLE_BYTES = 20;
const TEXT_BYTES = 22;

/** A film, and the level in which it is practised. */
export class TeachingVideoListItem extends Component {
  icon!: Sprite;
  title!: Label;
  desc!: Label;

  videoData: CfgTeachingLevel | null = null;

  init(video: CfgTeachingLevel | null | undefined): void {
    if (!video) return;
    this.videoData = video;
    void ResourceManager.Instance.loadAndGetRemoteSpriteFrame(video.cover, this.icon);
    this.title.text = Utils.cutStrByByteNum(video.name, TITLE_BYTES, '...');
    this.desc.text = Utils.cutStrByByteNum(video.desc ?? '', TEXT_BYTES, '...');
  }

  onClick(): void {
    click();
    const video = this.videoData;
    if (!video) return;
    if (travelTable.getTravelByChapter(video.topicId)) this.track(`视频播放${video.id}`);
    tryPlayVideo(video);
  }

  /** Whatever the lock of that node says; the list comes back afterwards. */
  onClickPractice(): void {
    click();
    const video = this.videoData;
    const travel = video && travelTable.getTravelByChapter(video.topicId);
    if (!travel) return;
    this.track('练一练');
    Object.assign(UserCenter.Instance.userModel, { isTeachingVideoIng: true, isTeachingVideoId: video.id });
    eventCenter.emit(ALLEVENTENUM.ClickPageHomeNewLevelButton, travel);
  }

  private track(element: string): void {
    tumi.sensors.trackEvent('$AppClick', {
      $screen_name: '知识点讲解',
      $element_name: element,
      custom_state: this.title.text,
    });
  }
}

const click = () => void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
