import { type ClickEvent, director, type Figure, type Node, playOnce } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { C2S_GRADES, type Grade, GradeNameArray } from '../../data/grades.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { tumi } from '../../net/tumi.ts';
import { greetOnce } from '../greetOnce.ts';
import { homePage } from '../map/homePage.ts';
import { GradeGateItem } from './GradeGateItem.ts';

const SCREEN = '年级大地图';
/** The whole way up is this high; on a lower screen it is shown smaller. */
const HEIGHT = 1600;

const tap = (element: string) =>
  tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: element });

/** All grades as isles in the sky; behind clouds the child moves to another one. */
export class GradeGate extends PopupBaseView {
  container!: Node;
  cloudNode!: Figure;

  readonly _items: GradeGateItem[] = [];

  protected override onLoad(): void {
    super.onLoad();
    this._items.push(...this.node.getComponentsInChildren(GradeGateItem));
    this.fit();
    this.node.on('size-changed', this.fit, this);
    void AudioController.Instance.playBackgroundMusic(AudioClips.Instance.bgmGradeGate, true);
  }

  protected override start(): void {
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: SCREEN });
    greetOnce(this.node, PLAYERPVEDATA.GradeGateAudio, AudioClips.Instance.gradeGate);
    const map = PVETopicDataManager.Instance;
    const { grades } = map;
    const own = map.getCurTravel();
    const home = own && map.getGradeByGradeTypeAndId(own.gradeType, own.gradeId);
    for (const item of this._items) {
      item.node.active = grades.has(item.grade);
      item.isChecked = item.grade === homePage()?.currentGradeOrder;
      item.locator.active = item.grade === home;
    }
  }

  /** The isle is the parent of its button. */
  onClickItem(event: ClickEvent): void {
    void AudioController.Instance.playCommonEffect();
    const chosen = event.target.parent?.getComponent(GradeGateItem);
    if (!chosen || this.cloudNode.node.active) return;
    tap(GradeNameArray[chosen.grade - 1] ?? '');
    if (chosen.isChecked) this.close();
    else void this.goTo(chosen);
  }

  onClickBack(): void {
    void AudioController.Instance.playCommonEffect();
    tap('返回');
    this.close();
  }

  override close(): void {
    super.close();
    AudioController.Instance.stopBackgroundMusic();
    void AudioController.Instance.playBackgroundMusic(AudioClips.Instance.map_bgm, true);
  }

  private fit(): void {
    this.container.scale = Math.min(1, director.height / HEIGHT);
  }

  private async goTo(chosen: GradeGateItem): Promise<void> {
    for (const item of this._items) item.isChecked = item === chosen;
    this.cloudNode.node.active = true;
    const qiehuan = () => {
      showGrade(chosen.grade);
      // The clouds open over the new land.
      for (const part of this.node.children) part.active = part === this.cloudNode.node;
    };
    await playOnce(this.cloudNode, 'animation', { on: { qiehuan } });
    this.close();
  }
}

function showGrade(grade: Grade): void {
  const { gradeType, gradeId } = C2S_GRADES[grade]!;
  eventCenter.emit(ALLEVENTENUM.UpdateCurrentGradeData, gradeType, gradeId);
}
