/*
 * Shows a popup of teaching videos, one tab for each grade. At the start the videos are sorted
 * into a map by grade key, then each entry of the map gets a toggle and the first fitting tab is
 * opened. After that, taps look up the toggle's key and fill the same rows with another list. The
 * user model's `isTeachingVideoId` remembers the practised video between openings: while it is
 * above 0, it decides the tab and the scroll position.
 */
import {
  copyNode,
  Label,
  type Node,
  type Picture,
  type Prefab,
  type ScrollView,
  Sprite,
  Toggle,
  type ToggleGroup,
} from '#engine';
import { frameOf } from '#engine/widgets/picture';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { onceArranged } from '../../app/views/onceArranged.ts';
import { type CfgTeachingLevel, CfgTeachingLevels } from '../../data/config/configs.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { getGrade, getGradeKey } from '../../data/grades.ts';
import { platform } from '../../data/platform.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { tumi } from '../../net/tumi.ts';
import { TaskName } from '../../user/activities/ActivityConfig.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { showMissionProgress } from '../activity.ts';
import { TeachingVideoListItem } from './TeachingVideoListItem.ts';

const SCREEN = '知识点讲解';
/** Of a row, with the gap below it. */
const ROW = 230;

/** A tab's picture, chosen and not. */
export interface TabImg {
  focus: Picture;
  unfocus: Picture;
}

/** By the keys of their grades. */
const defaultTabs = () => (platform.os === 'ios' ? ['2_1', '2_2'] : ['1_1', '2_1', '2_2', '2_3']);

/** Short films on the map's knowledge points, by grade, each with the way to the level that practises it. */
export class TeachingVideoList extends PopupBaseView {
  toggleContainer!: ToggleGroup;
  listNode!: Node;
  itemPfb!: Prefab;
  /** By grade type - 1 and grade - 1. */
  tabImgCfg: readonly (readonly TabImg[])[] = [];
  scrollView!: ScrollView;
  /** Instead of a list that is empty. */
  lvDouSad!: Node;

  /** Videos by tab, in the tabs' order. */
  readonly data = new Map<string, CfgTeachingLevel[]>();
  /**
   * Rows taken out of the list but kept alive. They have no parent, so this view has to destroy
   * them itself.
   */
  readonly nodePool: Node[] = [];
  /** Place of the video that was practised, within its tab. */
  positioning = -1;
  referrer = '';

  /**
   * A toggle that isn't in here yet is ignored by `onClickTab`, so it causes no sound, tracking or
   * refill.
   */
  private readonly tabs = new Map<Toggle, string>();

  /**
   * Has to be called before `start`, which reads the referrer once and tracks no view when it is
   * empty.
   */
  SetReferrer(referrer: string): void {
    this.referrer = referrer;
  }

  protected override start(): void {
    // Must come first: `initUI` makes its tabs from the filled map and sets `positioning`, which
    // is read below.
    this.initData();
    this.initUI();
    const { isTeachingVideoId, curRatingGradeType, curRatingGrade } = UserCenter.Instance.userModel;
    // Leaves the row before the practised one in view: index 4 scrolls to (4 - 1) * 230 = 690. The
    // first two rows need no scrolling.
    if (isTeachingVideoId > 0 && this.positioning > 1)
      onceArranged(this, () => this.scrollView.scrollTo({ y: (this.positioning - 1) * ROW }));
    if (this.referrer)
      tumi.sensors.trackEvent('$AppViewScreen', {
        $screen_name: SCREEN,
        $referrer: this.referrer,
        custom_state: travelTable.getGradeByGradeChinese(curRatingGradeType, curRatingGrade),
      });
    void ActivityManager.Instance.tryCompleteTask(TaskName.WatchKnowledgeVideo);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
    for (const row of this.nodePool) row.destroy();
    showMissionProgress();
  }

  initData(): void {
    // Entered first, so these tabs exist even without videos and keep their order; other grades
    // that turn up below are added after them.
    for (const key of defaultTabs()) this.data.set(key, []);
    for (const video of Object.values(CfgTeachingLevels)) {
      const travel = travelTable.getTravelByChapter(video.topicId);
      // A video whose chapter has no travel entry belongs to no grade and is left out.
      if (!travel) continue;
      const key = getGradeKey(travel.gradeType, travel.gradeId);
      this.data.set(key, [...(this.data.get(key) ?? []), video]);
    }
  }

  initUI(): void {
    const group = this.toggleContainer;
    const template = group.toggles[0]?.node;
    if (!template) return;
    let isChosen = false;
    [...this.data].forEach(([key, list], i) => {
      // Uses the toggles already in the group and copies the first one for any further tab.
      const toggle = group.toggles[i] ?? group.node.addChild(copyNode(template)).getComponent(Toggle)!;
      this.dress(toggle.node, key);
      // `isChosen` is tested first because `parseInitTabF` has side effects: asked about a later
      // tab, it could overwrite `positioning` with -1 or fill the rows with the wrong list.
      if (!isChosen && this.parseInitTabF(list)) {
        isChosen = true;
        toggle.isChecked = true;
      }
      // Only now: a tab that is chosen by the list itself is no tap.
      this.tabs.set(toggle, key);
    });
    // With four toggles and two tabs, the last two are hidden.
    for (const { node } of group.toggles.slice(this.data.size)) node.active = false;
    this.lvDouSad.active = [...this.data.values()].every((list) => !list.length);
  }

  private dress(tab: Node, key: string): void {
    const { gradeType, grade } = getGrade(key)!;
    // The name appears twice in a tab, once on its own and once under the checkmark, so both
    // labels need the text.
    for (const path of ['Name', 'Checkmark/Name'])
      tab.getChildByName(path)!.getComponent(Label)!.text = travelTable.getGradeNameByGrade(gradeType, grade);
    // Grade type 2 with grade 1 reads `tabImgCfg[1][0]`. Without an entry the tab keeps the
    // pictures it has.
    const look = this.tabImgCfg[gradeType - 1]?.[grade - 1];
    if (!look) return;
    tab.getChildByName('unfocus')!.getComponent(Sprite)!.spriteFrame = frameOf(look.unfocus);
    tab.getChildByName('Checkmark/focus')!.getComponent(Sprite)!.spriteFrame = frameOf(look.focus);
  }

  /** Whether the list opens with this tab: the one of the practised video, or else the first with any. */
  parseInitTabF(list: readonly CfgTeachingLevel[]): boolean {
    const { isTeachingVideoId } = UserCenter.Instance.userModel;
    const isReturning = isTeachingVideoId > 0;
    // Written on every call, also with -1 when the video isn't in this list, so the last tab asked
    // must be the one that opens.
    if (isReturning) this.positioning = list.findIndex(({ id }) => id === isTeachingVideoId);
    const isHere = isReturning ? this.positioning >= 0 : list.length > 0;
    if (isHere) this.initTabContent(list);
    return isHere;
  }

  /** Rows are used again: what a shorter tab leaves over waits for the next. */
  initTabContent(list: readonly CfgTeachingLevel[]): void {
    this.lvDouSad.active = list.length === 0;
    this.scrollView.node.active = list.length > 0;
    // An empty list leaves the old rows where they are, hidden along with the scroll view.
    if (!list.length) return;
    // `slice` gives a copy, so taking rows out doesn't disturb the loop. With five rows and three
    // videos, two go to the pool.
    for (const row of this.listNode.children.slice(list.length)) {
      row.removeFromParent();
      this.nodePool.push(row);
    }
    list.forEach((video, i) => {
      // Takes the row already at this place, then one from the pool, and creates a new one only
      // when both are lacking.
      const row =
        this.listNode.children[i] ??
        this.listNode.addChild(this.nodePool.pop() ?? this.itemPfb.instantiate());
      // Needed for old rows too, since they may still show another tab's video.
      row.getComponent(TeachingVideoListItem)!.init(video);
    });
  }

  onClickTab(toggle: Toggle): void {
    const key = this.tabs.get(toggle);
    if (key === undefined) return;
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    this.initTabContent(this.data.get(key)!);
    this.scheduleOnce(() => {
      // Stopped before the jump, so that a scroll still running from the former tab doesn't carry
      // on in the new list.
      this.scrollView.stopScrolling();
      this.scrollView.scrollToTop();
    });
    const { gradeType, grade } = getGrade(key)!;
    tumi.sensors.trackEvent('$AppClick', {
      $screen_name: SCREEN,
      $element_name: '点击年级切换',
      custom_state: travelTable.getGradeNameByGrade(gradeType, grade),
    });
  }

  override onTapClose(): void {
    // The user model outlives this popup. With -1 the next opening no longer looks for a practised
    // video and takes the first tab that has any.
    Object.assign(UserCenter.Instance.userModel, { isTeachingVideoIng: false, isTeachingVideoId: -1 });
    tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: '返回' });
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    this.close();
  }
}
