import type { Figure } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { tokenize } from '../../../../data/questions/formulaText.ts';
import type { Blank } from '../../../frame/cells/Blank.ts';
import type { FormulaSheet } from '../../../frame/cells/FormulaSheet.ts';
import { KeypadScene } from '../../../frame/keypad/KeypadScene.ts';
import { shake } from '../../../frame/verdicts.ts';
import type { AskedBlank } from '../../../frame/viewData.ts';
import type { Abacus122, Sum } from './Abacus122.ts';
import { Operator } from './TopicDefine122.ts';

const { topic122Right, topic122TopicMove, topic122Wrong } = AudioClips.Instance;

/** "36" or "12-5=?": beads fly onto an abacus and show it. Which number is missing? */
export class TopicView122 extends KeypadScene {
  abacus!: Abacus122;
  sheet!: FormulaSheet;
  resultSpine!: Figure;

  private blank!: Blank;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.locked = true;
    this.resultSpine.node.active = false;
    const { sum, row } = this.parseConfig();
    this.blank = this.sheet.lay(row)[0]!;
    this.abacus.init(this.run, sum);
    if (this.context === 'preview') this.abacus.preview(sum);
    else void this.begin(sum);
  }

  override get blanks(): AskedBlank[] {
    return [{ blank: this.blank, answer: this.config!.answer }];
  }

  override getUserAnswer(): string[] {
    return [this.config?.answer ?? ''];
  }

  override restoreUserAnswer(answers: string[]): void {
    this.blank.text = answers[0] ?? '';
  }

  protected override handleInput(digit: string): void {
    this.blank.text += digit;
    if (this.blank.text.length >= this.config!.answer.length) this._judge();
  }

  protected override handleDelete(): void {
    this.blank.text = this.blank.text.slice(0, -1);
  }

  protected override handleOK(): void {
    this._judge();
  }

  /** A blank number of the sum counts as the answer. */
  private parseConfig(): { sum: Sum; row: string[] } {
    const { nativeTopic, answer } = this.config ?? {};
    const tag = LOG_TAG.TopicView122;
    if (!nativeTopic) this.refuse(tag, 'parseConfig() config error!', this.config);
    const operands = nativeTopic.split(/[-+=]/).slice(0, 3);
    const operator = (nativeTopic.match(/[-+]/)?.[0] ?? null) as Operator | null;
    if (operands.length !== 1 && operands.length !== 3)
      this.refuse(tag, 'parseConfig() config error! operand count is invalid!', nativeTopic);
    if (operands.length === 3 && !operator)
      this.refuse(tag, 'parseConfig() config error! operator is invalid!', nativeTopic);
    if (!answer || Number.isNaN(Number(answer))) this.refuse(tag, 'parseConfig() answer is invalid!', answer);
    const [first = 0, second = 0] = operands.map((text) => Number(text === '?' ? answer : text));
    if (
      !(
        first >= 0 &&
        first < 100 &&
        second >= 0 &&
        second < 100 &&
        (operator !== Operator.Minus || first >= second)
      )
    )
      this.refuse(tag, 'parseConfig() config error!', nativeTopic);
    return { sum: { operator, first, second }, row: operator ? tokenize(nativeTopic) : ['?'] };
  }

  private async begin(sum: Sum): Promise<void> {
    void AudioController.Instance.playOneShot(topic122TopicMove);
    await Promise.all([this.sheet.comeIn(this.run), this.abacus.playBeadsIn(sum)]);
    this.takeTurn(this.config!.answer);
  }

  private _judge(): void {
    this.locked = true;
    if (Number(this.blank.text || Number.NaN) === Number(this.config!.answer)) void this._handleRight();
    else void this._handleWrong();
  }

  private async _handleRight(): Promise<void> {
    const { run, resultSpine } = this;
    this.tellSolved();
    void AudioController.Instance.playOneShot(topic122Right);
    this.blank.verdict = 'right';
    resultSpine.node.active = true;
    resultSpine.play('play');
    await this.abacus.playRight();
    void AudioController.Instance.playOneShot(topic122TopicMove);
    await this.sheet.leave(run);
    this.report(true);
  }

  private async _handleWrong(): Promise<void> {
    const { run, blank, sheet } = this;
    const isPractice = this.context === 'practice';
    void AudioController.Instance.playOneShot(topic122Wrong);
    blank.verdict = 'wrong';
    shake(run, blank.node);
    await this.abacus.playWrong(isPractice);
    if (isPractice) await sheet.leave(run);
    blank.clear();
    this.tellWrong();
  }
}
