import type { ClickEvent, Label, RichText, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { SchoolAgeGradeNameArray } from '../../data/grades.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { logIn } from '../../user/login/logIn.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { gradeName, seen, tapped } from '../reports.ts';

const SCREEN = '王者对战年级选择二次确认弹窗';

const CAPTIONS: Readonly<Record<string, string>> = {
  Btn_Close: '关闭',
  LeftBtn: '保持当前',
  RightBtn: '确认切换',
};

const headOf = (grade: number) => `Texture/heads/grade-${grade}` as PicturePath;

/** A switch that waits for a login. It outlives the popup, and there is one at most. */
let pending: { grade: number; isLoginedFromSwitchGrade: boolean } | null = null;

/** Another grade is fought for from its lowest rank: does the child want that? */
export class ConfirmTheGradePopup extends PopupBaseView {
  content!: RichText;
  content1!: Label;
  /** The heads of both grades. */
  current!: Sprite;
  chosen!: Sprite;

  private grade = 1;

  chioceGradeinit(grade: number): void {
    seen(SCREEN);
    this.grade = grade;
    this.current.picture = headOf(UserCenter.Instance.userModel.pvpModel.Grade);
    this.chosen.picture = headOf(grade);
    const chosen = SchoolAgeGradeNameArray[grade - 1]!;
    this.content.text = `<color=#FF7700>您选择的年级为: <b>${chosen}</b></color>,<color=#88979C>当前系统检<br/>测到您目前在: <b>${gradeName()}</b></color>`;
    this.content1.text = `切换后，将会从${chosen}的新秀青铜开始挑战`;
  }

  override onBtnClicked(event: ClickEvent): void {
    const { name } = event.target;
    const caption = CAPTIONS[name];
    if (!caption) return;
    tapped(SCREEN, caption);
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    if (name === 'RightBtn' && !UserCenter.Instance.isUserLogin()) void this.logInFirst();
    else {
      if (name === 'RightBtn') void ApiServiceManager.switchPVPGrade(this.grade);
      this.close();
    }
  }

  /** The popup waits behind the login page; without a login it stays. */
  private async logInFirst(): Promise<void> {
    if (!pending) eventCenter.once(TumiCustomEvent.OnLoginProcessComplete, switchAfterLogin);
    pending = { grade: this.grade, isLoginedFromSwitchGrade: false };
    const isLogin = await logIn();
    if (!this.isValid) return;
    if (pending) pending.isLoginedFromSwitchGrade = isLogin;
    if (isLogin) this.close();
  }
}

function switchAfterLogin(): void {
  const wanted = pending;
  pending = null;
  if (wanted?.isLoginedFromSwitchGrade && UserCenter.Instance.isUserLogin())
    void ApiServiceManager.switchPVPGrade(wanted.grade);
}
