import { type Button, type Figure, type Label, type Node, playOnce, tween } from '#engine';
import { leadOn } from '../../app/popups/openPage.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { PopupResPath } from '../../data/paths.ts';
import type { Travel } from '../../data/Travel.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { openBox } from '../../user/progress/treasureBoxes.ts';
import { UserCenter } from '../../user/UserCenter.ts';

interface Card {
  skin: 'coin' | 'award' | 'report';
  title: string;
  description: string;
  /** The day, as in 2024/03/09. */
  time: string;
}

interface StudyReport extends PopupBaseView {
  /** Its end leads the child on to the next level. */
  isFromBoxAutoPopup: boolean;
}

/** Seconds from the beginning. */
const SECOND_CARD = 4;
const THIRD_CARD = 7;
const READY = 8;
/** In which a card makes room for the next. */
const AWAY = 0.25;
const SHINE = 10;

/** What is in the treasure box of a knowledge point: coins, a trophy, and the way to what the child has learnt. */
export class OpenBoxPopup extends PopupBaseView {
  spBox!: Figure;
  textNode!: Node;
  lblTitle!: Label;
  lblDesc!: Label;
  lblTime!: Label;
  btnReport!: Button;
  btnMask!: Button;

  boxItemDataArr: Card[] = [];

  /** From here on the coins are the child's, whatever becomes of this popup. */
  updateData(travel: Travel): void {
    const time = new Date().toISOString().slice(0, 10).replaceAll('-', '/');
    const { knowledgePointName: description } = travel;
    const coins = String(PVETopicDataManager.Instance.knowledgeCoin);
    this.boxItemDataArr = [
      { skin: 'coin', title: '金币', description: coins, time },
      { skin: 'award', title: '奖杯', description, time },
      { skin: 'report', title: '学习成果', description, time },
    ];
    openBox(UserCenter.Instance.userModel, travel);
    PVETopicDataManager.Instance.checkStudyReport(travel);
  }

  protected override onLoad(): void {
    super.onLoad();
    this.textNode.opacity = 0;
    this.btnReport.node.opacity = 0;
    this.btnReport.interactable = false;
    this.btnMask.interactable = false;
    void this.playGetInAnim();
    for (const [i, time] of [SECOND_CARD, THIRD_CARD].entries()) {
      this.scheduleOnce(() => this.putAway(), time - AWAY);
      this.scheduleOnce(() => this.playOpenAnim(i + 1), time);
    }
    this.scheduleOnce(() => this.offerReport(), READY);
    this.scheduleOnce(() => this.playBoxShineAudio(), SHINE);
  }

  protected override onDestroy(): void {
    AudioController.Instance.stopEffect();
    super.onDestroy();
  }

  /** The box falls down and opens. */
  async playGetInAnim(): Promise<void> {
    const { boxDown } = AudioClips.Instance;
    void AudioController.Instance.playOneShot(boxDown);
    this.scheduleOnce(() => this.playOpenAndCardAudio(), 0.7);
    this.scheduleOnce(() => this.showText(0), 2.1);
    this.spBox.skin = 'coin';
    if (await playOnce(this.spBox, 'in')) this.spBox.play('loop');
  }

  private putAway(): void {
    this.spBox.play('away', { loop: false });
    tween(this.textNode).to(AWAY, { opacity: 0 }).start();
  }

  async playOpenAnim(card: number): Promise<void> {
    this.textNode.opacity = 0;
    this.playOpenAndCardAudio();
    this.scheduleOnce(() => this.showText(card), 1.3);
    this.spBox.skin = this.boxItemDataArr[card]!.skin;
    if (await playOnce(this.spBox, 'open')) this.spBox.play('loop');
  }

  playOpenAndCardAudio(): void {
    const { boxOpen, cardFlip, cardShine } = AudioClips.Instance;
    const play = (clip: string) => void AudioController.Instance.playOneShot(clip);
    play(boxOpen);
    this.scheduleOnce(() => play(cardFlip), 0.5);
    this.scheduleOnce(() => play(cardShine), 2);
  }

  playBoxShineAudio(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.boxShine, 1, true, true);
  }

  showText(card: number): void {
    const { title, description, time } = this.boxItemDataArr[card]!;
    this.lblTitle.text = title;
    this.lblDesc.text = description;
    this.lblTime.text = time;
    const { y } = this.textNode;
    this.textNode.y = y - 50;
    tween(this.textNode).to(0.5, { y, opacity: 255 }).start();
  }

  private offerReport(): void {
    this.btnReport.interactable = true;
    this.btnMask.interactable = true;
    tween(this.btnReport.node).to(0.5, { opacity: 255 }).start();
  }

  onTapOpenReport(): void {
    leadOn<StudyReport>(this, PopupResPath.StudyReport, 'StudyReport', (report) => {
      if (report) report.isFromBoxAutoPopup = true;
    });
  }
}
