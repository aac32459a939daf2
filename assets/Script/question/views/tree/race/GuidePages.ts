import { Align, Component, copyNode, director, type EaseName, type Node, tween } from '#engine';
import { AudioController } from '../../../../app/sound/AudioController.ts';

/** Explains the game on pages that a tap anywhere turns. */
export class GuidePages extends Component {
  step1!: Node;
  step2!: Node;

  private turn: (() => void) | null = null;

  /** The first page shows the question itself. Settles when all have been read. */
  async tell(questionArea: Node, voices: readonly string[]): Promise<void> {
    this.node.active = true;
    const question = this.step1.insertChild(copyNode(questionArea), 0);
    question.worldScale = questionArea.worldScale;
    question.getComponent(Align)?.updateAlignment();
    for (const [i, page] of [this.step1, this.step2].entries()) {
      page.active = true;
      void AudioController.Instance.playEffect(voices[i] ?? '');
      const dialog = page.getChildByName('dialog')!;
      const away = (director.width + dialog.width) / 2;
      await this.tweenDialog(dialog, -away, 0, 'backOut');
      await new Promise<void>((turn) => {
        this.turn = turn;
      });
      await this.tweenDialog(dialog, 0, away, 'backIn');
      page.active = false;
    }
    this.node.active = false;
  }

  /** Heard only while a page lies still. */
  onTapGuideTouchLayer(): void {
    this.turn?.();
  }

  private async tweenDialog(dialog: Node, from: number, x: number, ease: EaseName): Promise<void> {
    dialog.x = from;
    await tween(dialog).to(0.6, { x }, ease).play();
  }
}
