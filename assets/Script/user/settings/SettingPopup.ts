import type { ClickEvent, Node, Toggle } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { platform } from '../../data/platform.ts';
import { AsyncHelper } from '../../data/tools/AsyncHelper.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../UserCenter.ts';
import { ParentPage } from './ParentPage.ts';
import { type SettingEntry, settingEntries } from './settingEntries.ts';

const SCREEN = '设置主页';
const ROWS = 'Content/ScrollView/view/root';

/** The parents' settings: a list of entries, and the switches of music and of the photos that may be learned from. */
export class SettingPopup extends ParentPage {
  UcBgmToggle!: Toggle;
  PhotographDataToggle!: Toggle;
  OfficialAccountsNode!: Node;

  /** The popup itself moves the switch of the photos: nobody asked for anything. */
  isAutoRefreshPhotoGraphData = false;

  /** Counts what was last asked about the photos, so that an older answer changes nothing. */
  private readonly photoData = new AsyncHelper();
  /** As the backend has it. */
  private allowsPhotoData = true;

  protected override onLoad(): void {
    super.onLoad();
    eventCenter.on(TumiCustomEvent.OnUserNecessaryDataPrepared, this.loginSuccessCall, this);
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: SCREEN });
  }

  @hookCheckPoint
  protected override async start(): Promise<void> {
    this.UcBgmToggle.isChecked = AudioController.Instance.bgmClose !== '1';
    if (platform.os === 'ios') this.OfficialAccountsNode.active = false;
    this.SetText(`${ROWS}/List1/MenuAbout/Version`, `版本${tumi.deviceInfo.applicationVersion}`);
    this.showLogout();
    await this.refreshUserSettingData();
  }

  protected override onDestroy(): void {
    eventCenter.off(TumiCustomEvent.OnUserNecessaryDataPrepared, this.loginSuccessCall, this);
    super.onDestroy();
  }

  override onBtnClicked(event: ClickEvent, customEventData: string): void {
    super.onBtnClicked(event, customEventData);
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    const entry = settingEntries[event.target.name];
    if (entry) this.enter(entry);
    this.trackClick(entry?.element ?? '');
  }

  actionToggleBgm(): void {
    AudioController.Instance.toggleCloseBackgroundMusic(!this.UcBgmToggle.isChecked);
  }

  async actionTogglePhotographData(): Promise<void> {
    if (this.isAutoRefreshPhotoGraphData) return;
    const allowUsePhotoJudgmentData = this.PhotographDataToggle.isChecked;
    this.trackClick(`拍照判题数据使用${allowUsePhotoJudgmentData}`);
    if (!UserCenter.Instance.isUserLogin()) {
      this.autoSetPhotographDataStatus(!allowUsePhotoJudgmentData);
      eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
      return;
    }
    const asked = this.askAboutPhotoData();
    try {
      await ApiServiceManager.setUserSetting({ allowUsePhotoJudgmentData });
      this.allowsPhotoData = allowUsePhotoJudgmentData;
    } catch {
      if (this.photoData.isValidAsync(asked)) this.autoSetPhotographDataStatus(this.allowsPhotoData);
    }
  }

  /** Someone may have logged in from here. */
  loginSuccessCall(): void {
    this.showLogout();
    void this.refreshUserSettingData();
  }

  async refreshUserSettingData(): Promise<void> {
    if (!UserCenter.Instance.isUserLogin()) return;
    const asked = this.askAboutPhotoData();
    const setting = await ApiServiceManager.getUserSetting();
    if (!this.photoData.isValidAsync(asked)) return;
    this.allowsPhotoData = setting?.allowUsePhotoJudgmentData ?? true;
    this.autoSetPhotographDataStatus(this.allowsPhotoData);
  }

  autoSetPhotographDataStatus(isCheck: boolean): void {
    if (!this.isValid) return;
    this.isAutoRefreshPhotoGraphData = true;
    this.PhotographDataToggle.isChecked = isCheck;
    this.isAutoRefreshPhotoGraphData = false;
  }

  private askAboutPhotoData(): number {
    this.photoData.increaseAsync();
    return this.photoData.asyncId;
  }

  private showLogout(): void {
    const row = this.GetGameObject(`${ROWS}/Logout`);
    if (row) row.active = UserCenter.Instance.isUserLogin();
  }

  private enter({ needsAccount, needsParent, open }: SettingEntry): void {
    if (needsAccount && !UserCenter.Instance.isUserLogin()) {
      eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
      return;
    }
    const go = () => open(this.node);
    if (needsParent) PopupManager.Instance.openParentVerify(go, () => {});
    else go();
  }

  private trackClick(element: string): void {
    tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: element });
    QZLog.info(LOG_TAG.SettingPopup, element);
  }
}
