import {
  Align,
  assets,
  type Button,
  type ClickEvent,
  type Label,
  Layout,
  type Node,
  type Sprite,
} from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { openPage, tellComingSoon } from '../../app/popups/openPage.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { BaseView } from '../../app/views/BaseView.ts';
import { ALLEVENTENUM, HomeEvent, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import type { Grade } from '../../data/grades.ts';
import { PopupResPath } from '../../data/paths.ts';
import { isH5, isPREVIEW } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { ignoreMultiClick } from '../../data/tools/decorators.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { tumi } from '../../net/tumi.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { openAfterLogin } from '../../user/login/logIn.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { homePage } from '../map/homePage.ts';
import type { StreakPopup } from '../scene/startPopups.ts';
import { type MenuDoor, menuDoors } from './menuDoors.ts';
import { openSaveBird } from './saveBird.ts';

const LIT = '#ffb733';
const UNLIT = '#acb2bb';
const SEVEN_MISSIONS = 'SEVEN_MISSION_INCENTIVES';

export interface GradeImg {
  grade: Grade;
  img: PicturePath;
  name: string;
}

/** Lies over the map: where the child is, what helps it to learn, and what it has earned. */
export class PageHomeNewMenu extends BaseView {
  flameImg!: Sprite;
  flameTxt!: Label;
  flameImgGray!: PicturePath;
  flameImgLight!: PicturePath;
  flameNode!: Node;
  /** Its picture and its text name the grade. */
  btnGrade!: Button;
  gradeImgs!: readonly GradeImg[];
  btnActivityBear!: Button;
  btnActivitySaveBird!: Button;
  goldNode!: Node;
  tools!: Node;
  wrongSetRedDot!: Node;

  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on(HomeEvent.UpdateFocusLevel, this.UpdateFocusLevelCallBack, this);
    eventCenter.on(ALLEVENTENUM.UpdateBtnGrade, this.updateBtnGrade, this);
    eventCenter.on(ALLEVENTENUM.UpdateBtnActivity, this.updateBtnActivity, this);
    eventCenter.on(ALLEVENTENUM.WrongQuestionSetChange, this.updateWrongSetRedDotStatus, this);
    eventCenter.on('StreakChanged', this.updateFlame, this);
    eventCenter.on(TumiCustomEvent.OnUserNecessaryDataPrepared, this.onUserDataPrepared, this);
    // Yesterday's flame is out; what is left of the streak comes with the next answer.
    eventCenter.on('NewDay', this.onUserDataPrepared, this);
    this.onUserDataPrepared();
    this.updateWrongSetRedDotStatus();
    // The map may have been there first.
    this.updateBtnGrade();
    this.UpdateFocusLevelCallBack(homePage()?.currentScreenNearestLayer ?? 0);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    eventCenter.targetOff(this);
  }

  private onUserDataPrepared(): void {
    this.updateFlame();
    this.updateBtnActivity();
    if (isH5) this.showToolsOfWeb();
  }

  /** Who isn't logged in by the app around the web build can't do it from here. */
  private showToolsOfWeb(): void {
    for (const tool of this.tools.children) {
      const { needsApp, needsAccount } = menuDoors[tool.name]!;
      tool.active = !needsApp && (!needsAccount || UserCenter.Instance.isUserLogin());
    }
    this.tools.active = this.tools.children.some(({ active }) => active);
    // A smaller plate keeps its corner.
    this.tools.getComponent(Layout)!.updateLayout();
    this.tools.getComponent(Align)!.updateAlignment();
  }

  /** Today's flame counts once its popup has lit it. */
  updateFlame(): void {
    const { flameModel } = UserCenter.Instance.userModel;
    if (!flameModel.isEnable()) {
      this.flameNode.active = false;
      return;
    }
    const isPending = flameModel.hasUnhandledOfToday();
    this.flameTxt.text = String(Math.max(0, flameModel.getValidDays() - (isPending ? 1 : 0)));
    if (isPending) return;
    const isLit = flameModel.hasTodayRecord();
    this.flameImg.picture = isLit ? this.flameImgLight : this.flameImgGray;
    this.flameTxt.color = isLit ? LIT : UNLIT;
  }

  updateBtnActivity(): void {
    const { sevenMissionActivity, saveBirdActivity } = ActivityManager.Instance;
    const hasBegun = () =>
      !!LocalDataManager.Instance.getSingleValue(PLAYERPVEDATA.HasDoneSevenMissionIncentivesGuide) ||
      SEVEN_MISSIONS in UserCenter.Instance.userModel.userActivityData;
    this.btnActivityBear.node.active = sevenMissionActivity
      ? hasBegun()
      : ActivityManager.Instance.getIsAllCompleteByKey(SEVEN_MISSIONS);
    this.btnActivitySaveBird.node.active = !!saveBirdActivity && Date.now() < saveBirdActivity.endTimeStamp;
  }

  updateWrongSetRedDotStatus(): void {
    this.wrongSetRedDot.active = !!services.WrongQuestionSetDataManager.wrongQuestionUndoneSetMap.length;
  }

  updateBtnGrade(): void {
    const shown = UserCenter.Instance.userModel.pveModel && homePage()?.currentGradeOrder;
    const look = this.gradeImgs.find(({ grade }) => grade === shown);
    if (!look) return;
    this.GetSprite('grade_txt')!.picture = look.img;
    this.SetText('grade_name', look.name);
  }

  /** The middle of the view has moved to another layer of the map. */
  UpdateFocusLevelCallBack(layer: number): void {
    const page = homePage();
    if (layer <= 0 || !page) return;
    const data = page.layerDataMap.get(layer)?.data;
    if (!data) {
      console.warn('layerDataMap中没有这个层级的数据', layer);
      return;
    }
    page.forceFocusKnowlodgeLayer(layer);
    const travel = PVETopicDataManager.Instance.getTravelByIdx(data.idx);
    if (travel) this.SetText('LeftBtnController/TopBg/KnowledgeContent', travel.knowledgePointName);
  }

  // ---- taps

  @ignoreMultiClick(2000)
  onClickFlame(): void {
    tap('火苗');
    openPage<StreakPopup>(PopupResPath.FlamePopup, 'FlamePopup', (popup) => popup?.init(true));
  }

  @ignoreMultiClick(2000)
  onClickGrade(): void {
    click();
    openPage(PopupResPath.GradeGate, 'GradeGate');
  }

  @ignoreMultiClick(2000)
  onClickActivity(): void {
    click();
    openPage(PopupResPath.PageActivitySevenMissionIncentives, 'PageActivitySevenMissionIncentives');
  }

  @ignoreMultiClick(2000)
  onClickActivitySaveBird(): void {
    tap('小鸟活动', '练习主页');
    openSaveBird();
  }

  @ignoreMultiClick(1500)
  override onBtnClicked({ target }: ClickEvent, _data: string): void {
    const door = menuDoors[target.name];
    if (door) {
      tap(door.element);
      this.enter(door);
    } else {
      click();
      console.warn('未处理的按钮事件', target.name);
    }
  }

  private enter(door: MenuDoor): void {
    const mayEnter = !door.needsAccount || UserCenter.Instance.isUserLogin() || isPREVIEW;
    if (!assets.has(door.page)) tellComingSoon(door.page);
    else if (mayEnter) door.open();
    else if (door.waitsForLogin) void openAfterLogin(this, door.open);
    else eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
  }
}

const click = () => void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);

function tap(element: string, screen = '关卡小地图'): void {
  click();
  tumi.sensors.trackEvent('$AppClick', { $screen_name: screen, $element_name: element });
}
