import {
  Align,
  type ClickEvent,
  type Label,
  type Node,
  type PageView,
  type Prefab,
  type ScrollView,
  Sprite,
} from '#engine';
import { ResourceManager } from '../../app/assets/ResourceManager.ts';
import { openPage } from '../../app/popups/openPage.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import type { PositionAd } from '../../data/managers.ts';
import { PopupResPath } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { tumi } from '../../net/tumi.ts';
import { playFilm } from '../../user/home/teachingVideo.ts';
import { openAfterLogin } from '../../user/login/logIn.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { openPhotograph } from '../photo/openPhotograph.ts';
import { CompoundADBannerItem, CompoundADVedioItem, type Offer, offers, type VideoOffer } from './offers.ts';

const HOME = '家长中心主页';
const SCREEN = '我的';

/** What analytics call the modules. */
export const ModuleName = {
  bannerModule: '福利中心轮播banner',
  linkCourseModule: '领课页签',
  VideoModule: '益智视频',
} as const;

/** Seconds that a banner is shown. */
const TURN = 3;
/** Room for the bottom banner. */
const BANNER_HEIGHT = 152;

interface Tool {
  element?: string;
  act(page: PageParentsCenter): void;
  /** Ends the tap on an invitation that is still under way. */
  leaves?: boolean;
}

/** A guest is led to the login page, and taps again. */
const forAccounts = (open: () => void) => () => {
  if (UserCenter.Instance.isUserLogin()) open();
  else eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
};

/** By the names of the buttons. */
const tools: Readonly<Record<string, Tool>> = {
  Avatar: { element: '绿豆头像', act: () => {} },
  BackBtn: { act: (page) => page.close() },
  CopyNumberBtn: { act: (page) => page.copyNumber() },
  SettingBtn: { element: '设置', leaves: true, act: (page) => page.parseSettingCall() },
  RatingBtn: {
    element: '定级',
    leaves: true,
    act: () => openPage(PopupResPath.PageReRating, 'PageReRating'),
  },
  Achievement: {
    element: '成就',
    leaves: true,
    act: forAccounts(() => openPage(PopupResPath.PageAchievement, 'PageAchievement')),
  },
  BookPrint: { element: '口算册', leaves: true, act: (page) => page.openWorkbooks() },
  BottomADBtn: { element: '点击底部banner', act: (page) => page.followBottomAd() },
  TakePhotosToTheTopicBtn: {
    element: '拍照判题',
    leaves: true,
    act: forAccounts(() => openPhotograph()),
  },
  LoginBtn: {
    element: '登录按钮',
    leaves: true,
    act: () => eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage),
  },
};

/** The page for parents behind the main scene's third tab. */
export class PageParentsCenter extends PopupBaseView {
  UserDesc_label!: Label;
  LoginedNode!: Node;
  LoginBtn!: Node;
  pageView!: PageView;
  linkCourseModule!: Node;
  videoModule!: Node;
  videoListContainer!: Node;
  bannerADModelItem!: Prefab;
  videoADModelItem!: Prefab;
  backBtn!: Node;
  ContentScrollView!: ScrollView;
  /** There while a sign-in runs. */
  signBtn!: Node;

  isDestroyed = false;
  isPageDestory = false;
  bannerADModels: Offer[] | null = null;
  linkCourseADModel: Offer[] | null = null;
  videoADModels: VideoOffer[] | null = null;
  needHandleClick = true;
  isBuildUIData = false;
  isAutoScroll = false;
  bottomADModel: PositionAd | null = null;

  private readonly turnBanner = () => this.bannerScroll();

  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on(TumiCustomEvent.OnUserNecessaryDataPrepared, this.actionSetUserInfo, this);
    void this.tryShowBottomAd();
  }

  protected override start(): void {
    this.linkCourseModule.active = false;
    this.videoModule.active = false;
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: HOME });
    this.showModules();
    this.schedule(() => this.refreshBtnClickState(), 1);
    eventCenter.once('compoundADDataRefresh', this.showModules, this);
    eventCenter.on('compound_ad_state_changed', this.showSign, this);
    this.showSign();
    this.actionSetUserInfo();
    if (this.isAutoScroll) this.scheduleOnce(() => this.ContentScrollView.scrollTo({ y: 550 }, 1), 0.5);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.isDestroyed = true;
    this.isPageDestory = true;
    eventCenter.targetOff(this);
  }

  showOrHideBackBtn(isShow: boolean): void {
    this.backBtn.active = isShow;
  }

  setAutoScroll(): void {
    this.isAutoScroll = true;
  }

  refreshBtnClickState(): void {
    this.needHandleClick = true;
  }

  // ---- who plays

  actionSetUserInfo(): void {
    const isLoggedIn = UserCenter.Instance.isUserLogin();
    this.LoginedNode.active = isLoggedIn;
    this.LoginBtn.active = !isLoggedIn;
    if (isLoggedIn) this.UserDesc_label.text = `学号:${UserCenter.Instance.userModel.ucId || '-'}`;
  }

  copyNumber(): void {
    ApiServiceManager.copyToClipboard(`${UserCenter.Instance.userModel.ucId}`);
    void ToastManager.Instance.showToast('复制学号成功');
  }

  // ---- the tools

  override onBtnClicked({ target }: ClickEvent, _data = ''): void {
    click();
    const tool = tools[target.name];
    if (tool?.leaves) services.ADService.releaseAD();
    tool?.act(this);
    tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: tool?.element ?? '' });
  }

  parseSettingCall(): void {
    PopupManager.Instance.openForParents(() => openPage(PopupResPath.SettingPopup, 'SettingPopup'));
  }

  openWorkbooks(): void {
    void openAfterLogin(this, () => openPage(PopupResPath.PageBookPrint, 'PageBookPrint'));
  }

  openSign(): void {
    click();
    tumi.sensors.trackEvent('$AppClick', { $screen_name: '海岛主界面', $element_name: '签到按钮' });
    if (!offers().curentSignActivityID()) void ToastManager.Instance.showToast('活动暂未开启，敬请期待');
    else forAccounts(() => openPage(PopupResPath.SignPopup, 'SignPopup'))();
  }

  showSign(): void {
    this.signBtn.active = !!offers().curentSignActivityID();
    this.signBtn.getChildByName('RedDot')!.active = !!offers().hasUnCheckSign();
  }

  // ---- what the operators have put up

  showModules(): void {
    if (this.isBuildUIData) return;
    this.bannerADModels = offers().getBannerADModels() ?? null;
    this.linkCourseADModel = offers().getLinkCourseADModel() ?? null;
    this.videoADModels = offers().getVideoADModels() ?? null;
    this.updateUI();
    this.bannerAutoScoll();
    this.isBuildUIData = !!(this.bannerADModels && this.linkCourseADModel && this.videoADModels);
  }

  updateUI(): void {
    if (this.isDestroyed) return;
    this.buildBanner();
    this.buildLinkCourseModule();
    this.buildVideoModule();
  }

  /** What a first build has put up goes. */
  buildBanner(): void {
    this.pageView.removeAllPages();
    this.pageView.node.active = !!this.bannerADModels?.length;
    for (const offer of this.bannerADModels ?? []) {
      const item = this.buildBannerItem(offer, false, ModuleName.bannerModule);
      if (item) this.pageView.addPage(item);
    }
  }

  buildLinkCourseModule(): void {
    clear(this.linkCourseModule, CompoundADBannerItem);
    this.linkCourseModule.active = !!this.linkCourseADModel?.length;
    for (const offer of this.linkCourseADModel ?? []) {
      const item = this.buildBannerItem(offer, true, ModuleName.linkCourseModule);
      if (!item) continue;
      this.linkCourseModule.addChild(item);
      tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: SCREEN, ...named(offer) });
    }
  }

  buildBannerItem(adModel: Offer | null, needShowRedDot: boolean, module: string): Node | undefined {
    if (!adModel) return undefined;
    const node = this.bannerADModelItem.instantiate();
    const item = node.getComponent(CompoundADBannerItem)!;
    const refresh = () => {
      if (node.isValid) item.mark.active = needShowRedDot && !adModel.hasADReaded();
    };
    refresh();
    node.on('click', () => {
      const about = { $screen_name: SCREEN, $element_name: module, ...named(adModel) };
      tumi.sensors.trackEvent('$AppClick', about);
      this.handleAdClick(
        adModel,
        () => {},
        () => {
          refresh();
          eventCenter.emit('compound_ad_state_changed');
        },
      );
    });
    void ResourceManager.Instance.loadAndGetRemoteSpriteFrame(adModel.imageUrl, item.imageCover);
    adModel.saveAdLocalData();
    return node;
  }

  buildVideoModule(): void {
    clear(this.videoListContainer, CompoundADVedioItem);
    this.videoModule.active = !!this.videoADModels?.length;
    for (const [i, video] of (this.videoADModels ?? []).entries()) this.buildVideoItem(video, i);
  }

  buildVideoItem(video: VideoOffer, index: number): void {
    const item = this.videoListContainer
      .addChild(this.videoADModelItem.instantiate())
      .getComponent(CompoundADVedioItem)!;
    item.videoTitle.text = video.title;
    item.videoDesc.text = video.describe;
    void ResourceManager.Instance.loadAndGetRemoteSpriteFrame(video.imageUrl, item.videoCover);
    item.videoBtn.on('click', () => {
      services.ADService.releaseAD();
      this.handleVideoClick(video, index);
    });
  }

  /** One tap a second. */
  private takesClick(): boolean {
    const takes = this.needHandleClick;
    this.needHandleClick = false;
    if (takes) click();
    return takes;
  }

  handleAdClick(adModel: Offer | null, start: () => void, complete: () => void): void {
    if (this.takesClick() && adModel)
      services.ADService.handleAdBussiness(this.node, adModel, start, complete);
  }

  handleVideoClick({ adId, videoUrl }: VideoOffer, index: number): void {
    if (!this.takesClick()) return;
    const track = (screen: string, element: string, more = {}) =>
      tumi.sensors.trackEvent('$AppClick', { $screen_name: screen, $element_name: element, ...more });
    track(HOME, ModuleName.VideoModule, { custom_state: adId });
    track(SCREEN, `${ModuleName.VideoModule}${index + 1}`);
    playFilm(videoUrl);
  }

  // ---- the carousel

  bannerAutoScoll(): void {
    this.unschedule(this.turnBanner);
    const count = this.bannerADModels?.length ?? 0;
    if (count === 1) this.bannerScroll();
    else if (count > 1) this.schedule(this.turnBanner, TURN);
  }

  bannerScroll(): void {
    const banners = this.bannerADModels ?? [];
    const next = this.pageView.currentPage + 1;
    const page = next < banners.length ? next : 0;
    if (page === 0) this.pageView.scrollToPage(0, 0);
    else this.pageView.scrollToPage(page);
    tumi.sensors.trackEvent('$AppViewScreen', {
      $screen_name: SCREEN,
      $element_name: ModuleName.bannerModule,
      ...named(banners[page]!),
    });
  }

  // ---- the bottom banner

  async tryShowBottomAd(): Promise<void> {
    const banner = this.node.getChildByName('root/Content/BottomAD')!;
    banner.active = false;
    const asked = services.ADService.getAdConfigInfo('ParentCenterBottomAD');
    const ad = await asked?.catch((error) => {
      UserCenter.UpLoadKeywordLog(error, 'getAdConfigInfo');
      return undefined;
    });
    if (this.isPageDestory || !ad?.enable()) return;
    this.bottomADModel = ad;
    const content = this.node.getChildByName('root/Content')!;
    const align = content.getComponent(Align)!;
    align.bottom = BANNER_HEIGHT;
    for (const path of ['', 'ScrollView', 'ScrollView/view'])
      (path ? content.getChildByName(path)! : content).getComponent(Align)?.updateAlignment();
    banner.active = true;
    ad.saveAdLocalData();
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: HOME, $element_name: '企业微信banner' });
    const sprite = banner.getChildByName('BottomADSprite')!.getComponent(Sprite);
    void ResourceManager.Instance.loadAndGetRemoteSpriteFrame(ad.imageUrl ?? '', sprite);
  }

  followBottomAd(): void {
    tumi.sensors.trackEvent('$AppClick', { $screen_name: HOME, $element_name: '点击底部banner' });
    if (this.bottomADModel) services.ADService.handleAdBussiness(this.node, this.bottomADModel);
  }
}

const click = () => void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
const named = ({ adId, name }: Offer) => ({ custom_state: adId, $utm_content: name });

function clear(parent: Node, item: typeof CompoundADBannerItem | typeof CompoundADVedioItem): void {
  for (const child of [...parent.children])
    if (child.getComponent(item as typeof CompoundADBannerItem)) child.destroy();
}
