/*
 * Puts developer tools behind a button that opens and closes them. Each handler passes its work
 * on: an environment choice goes out as an event, while coins, stored data, question types and
 * login go to their managers. The panel itself remembers only whether it is open. Both question
 * tests load the question map first, have the wanted topics prepared, and then open the practice
 * popup.
 */
import { type Button, Component, director, type EditBox, Label, type Node, type Toggle } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { PopupResPath, SceneName } from '../../data/paths.ts';
import { platform } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { forgetEverything } from '../../data/storage/userObjects.ts';
import { catchPromiseError } from '../../data/tools/decorators.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { GlobalEnvironment } from '../../net/transport/environments.ts';
import { GlobalEnvironmentManager } from '../../net/transport/GlobalEnvironmentManager.ts';
import { NetworkModuleFrontEnd } from '../../net/transport/NetworkModuleFrontEnd.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../UserCenter.ts';

const PHONE_NUMBER_LENGTH = 11;

/** What developers and testers need on a device; seen only in debug mode. */
export class DebugPanel extends Component {
  btnSwitchShow: Button = null!;
  panelNode: Node = null!;
  toggleDEV: Toggle = null!;
  toggleFAT: Toggle = null!;
  toggleUAT: Toggle = null!;
  toggleRELEASE: Toggle = null!;
  checkPrintLog: Toggle = null!;
  topicTypeEditBox: EditBox = null!;
  phoneNumberEditBox: EditBox = null!;

  private isShowingPanel = false;

  protected override onLoad(): void {
    const environment = GlobalEnvironmentManager.Instance.getCurrentEnvironment();
    // The environment's name completes the field's name, so `DEV` checks `toggleDEV`. A name
    // without such a field gives undefined and ends in the warning.
    const toggle = this[`toggle${environment as GlobalEnvironment}`] as Toggle | undefined;
    if (toggle) toggle.isChecked = true;
    else console.warn('unknown urlHost:', ApiServiceManager.urlHost);
    // Any setting but 0 shows as checked; `onCheckLog` writes back 1 or 0.
    this.checkPrintLog.isChecked = QZLog.getPrintLog() !== 0;
    // Must agree with `isShowingPanel`, which starts false, or the first tap would seem to do
    // nothing.
    this.panelNode.active = false;
    this.phoneNumberEditBox.node.on('editing-return', this.onTapConfirmPhoneNumber, this);
  }

  onTapSwitchShow(): void {
    this.isShowingPanel = !this.isShowingPanel;
    this.panelNode.active = this.isShowingPanel;
    const label = this.btnSwitchShow.node.getComponentInChildren(Label);
    if (label) label.text = this.isShowingPanel ? '隐藏Debug' : '显示Debug';
  }

  onCheckDEV(toggle: Toggle): void {
    switchEnvironment(toggle, GlobalEnvironment.DEV);
  }

  onCheckFAT(toggle: Toggle): void {
    switchEnvironment(toggle, GlobalEnvironment.FAT);
  }

  onCheckUAT(toggle: Toggle): void {
    switchEnvironment(toggle, GlobalEnvironment.UAT);
  }

  onCheckRELEASE(toggle: Toggle): void {
    switchEnvironment(toggle, GlobalEnvironment.RELEASE);
  }

  onCheckLog(toggle: Toggle): void {
    QZLog.setPrintLog(toggle.isChecked ? 1 : 0);
  }

  onTapAddCoin(): void {
    const user = services.userModel();
    if (!user) return;
    // The setter of `UserModel` also stores the total on the device for a guest.
    user.Gold = (user.Gold ?? 0) + 1000;
    eventCenter.emit('UpdateGold');
    toast('天上掉金币啦！');
    // The backend gets the new total, not the 1000 added: 250 coins are reported as 1250. If that
    // fails, the coins stay on screen.
    if (UserCenter.Instance.isUserLogin())
      ApiServiceManager.requestReportGold(user.Gold).catch(console.error);
  }

  clearLocalStorage(): void {
    forgetEverything();
    if (platform.kind !== 'native') return;
    toast('即将自动退出应用');
    // Leaves the toast half a second before the app closes.
    setTimeout(() => ApiServiceManager.exitApp(), 500);
  }

  @catchPromiseError
  async testAllTypeTopics(): Promise<void> {
    await loadQuestions();
    // The popup is opened without any questions passed to it, so this has to finish first.
    await services.WrongQuestionSetDataManager.spawnAllTypeTopic();
    practise();
  }

  @catchPromiseError
  async testSpecifyTopicType(): Promise<void> {
    const questions = await loadQuestions();
    // Read after loading, so text changed meanwhile counts. Leading digits are enough: "5a" gives
    // 5, "a5" gives NaN.
    const type = Number.parseInt(this.topicTypeEditBox.text, 10);
    if (Number.isNaN(type)) {
      // A map that is undefined ends here too.
      toast('请输入正确的题型ID');
    } else if (!questions?.has(type)) {
      toast('题型ID不存在');
    } else {
      await services.WrongQuestionSetDataManager.spawnSpecifyTypeTopic(type);
      practise();
    }
  }

  @hookCheckPoint
  testLogError(): void {
    QZLog.error(LOG_TAG.Default, 'testLogError');
  }

  /** Only the web build's requests can log in without a code, and only in the test environment. */
  async onTapConfirmPhoneNumber(): Promise<void> {
    const phoneNumber = this.phoneNumberEditBox.text;
    if (phoneNumber.length !== PHONE_NUMBER_LENGTH) {
      toast('请输入正确的手机号');
      return;
    }
    const { network } = tumi;
    // Other network modules end here without a toast.
    if (!(network instanceof NetworkModuleFrontEnd)) return;
    try {
      await network.setFATAccessToken(phoneNumber);
    } catch (error) {
      toast(String(error));
      return;
    }
    // Reached only once the token has been set; a failure leaves the child in the present scene.
    UserCenter.Instance.isFirstLogin = true;
    void director.loadScene(SceneName.LoginScene);
  }
}

function switchEnvironment(toggle: Toggle, environment: GlobalEnvironment): void {
  // A toggle that is being unchecked emits nothing, so a change from DEV to FAT announces FAT
  // alone.
  if (toggle.isChecked) eventCenter.emit('switchEnvironment', environment, true);
}

/**
 * When the request rejects, the second toast is skipped and the error goes to the calling test
 * method.
 */
async function loadQuestions() {
  toast('正在请求数据，请勿操作');
  const questions = await services.WrongQuestionSetDataManager.getTypeTopicMap();
  toast('请求完成');
  return questions;
}

function practise(): void {
  PopupManager.Instance.Popup(PopupResPath.WrongQuestionSetPractisePopup, 'WrongQuestionSetPractisePopup');
}

function toast(text: string): void {
  void ToastManager.Instance.showToast(text);
}
