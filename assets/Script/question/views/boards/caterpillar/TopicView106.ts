import { Figure, Node, type Prefab, stopTweens, tween } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import { AnswerCard } from '../../../frame/cells/AnswerCard.ts';
import { carry } from '../../../frame/drag/carry.ts';
import type { Drag } from '../../../frame/drag/Drag.ts';
import { TopicViewBaseGuideFullScreen } from '../../../frame/guide/TopicViewBaseGuideFullScreen.ts';
import { shake } from '../../../frame/verdicts.ts';
import { QuestionBoard106 } from './QuestionBoard106.ts';

const SKINS = ['green', 'pink', 'yellow'];
const CARDS = 10;
/** Seconds from the last number to the next caterpillar, and the sound of its way out, by its length. */
const EXITS: Record<number, { seconds: number; sounds: (keyof AudioClips)[] }> = {
  3: { seconds: 4, sounds: ['topic106_crawl'] },
  4: { seconds: 3, sounds: ['topic106_jump', 'topic106_crawlaway'] },
  5: { seconds: 3, sounds: ['topic106_fly'] },
};
/** Plates of the longer ones lie nearer to the head. */
const OFFSET = -20;

/** A caterpillar has lost numbers of its sequence, and crawls, jumps or flies off when it has them again. */
export class TopicView106 extends TopicViewBaseGuideFullScreen {
  optionPfb!: Prefab;
  questionBoardPrefab!: Prefab;
  optionsNode!: Node;
  /** Figures of 3, 4 and 5 segments; named in the prefab, they are loaded with the scene. */
  caterpillars: readonly string[] = [];
  caterpillarConatainer!: Node;
  rightAudio = '';
  wrongAudio = '';

  /** The blank ones, in the order of the sequence. */
  readonly _questionBoardList: QuestionBoard106[] = [];
  readonly _options: AnswerCard[] = [];
  private _caterpillarSpine!: Figure;
  private _caterpillarLength = 0;
  private drag!: Drag;

  /** "?,5,?" with "4,6|6,4": two ways to fill it. */
  override updateTopicUI(): void {
    super.updateTopicUI();
    const { nativeTopic, answer } = this.config!;
    const numbers = nativeTopic.split(',');
    if (!EXITS[numbers.length] || !numbers.includes('?'))
      throw new Error(`TopicView106->config error ${nativeTopic}`);
    this.locked = true;
    AudioController.Instance.stopEffect();
    this.createCaterpillar(
      numbers,
      answer.split('|').map((group) => group.split(',')),
    );
    this.initOptions();
    if (this.context === 'preview') this._caterpillarSpine.freeze('loop_1', 0);
    else void this.begin();
  }

  override getUserAnswer(): string[] {
    return this._questionBoardList.map((board) => board.getString());
  }

  override restoreUserAnswer(answers: string[]): void {
    for (const [i, board] of this._questionBoardList.entries()) board.setString(answers[i] ?? '');
  }

  private createCaterpillar(numbers: readonly string[], groups: readonly (readonly string[])[]): void {
    const { caterpillarConatainer: container, _questionBoardList: boards } = this;
    container.destroyAllChildren();
    const spine = container.addChild(new Node('Caterpillar')).addComponent(Figure);
    this._caterpillarLength = numbers.length;
    spine.source = this.caterpillars[numbers.length - 3]!;
    spine.skin = Utils.getRandomItemOfArray(SKINS)!;
    this._caterpillarSpine = spine;
    boards.length = 0;
    for (const [i, num] of numbers.entries()) {
      const node = spine.node.addChild(this.questionBoardPrefab.instantiate());
      const board = node.getComponent(QuestionBoard106)!;
      board.plate.node.x = numbers.length > 3 ? OFFSET : 0;
      spine.attach(`number_${i + 1}`, node);
      if (num !== '?') board.give(num);
      else {
        board.init(groups.map((group, groupid) => ({ groupid, value: group[boards.length] ?? '' })));
        boards.push(board);
      }
    }
  }

  /** The cards stay for all questions; none of them is used up. */
  private initOptions(): void {
    const { optionsNode, _options: options, run } = this;
    while (options.length < CARDS) {
      const card = optionsNode.addChild(this.optionPfb.instantiate()).getComponent(AnswerCard)!;
      options.push(card);
      card.data = `${options.length}`;
    }
    for (const { node } of options) {
      stopTweens(node);
      Object.assign(node, { scale: 0, opacity: 255 });
      void run.play(tween(node).delay(0.5).to(0.5, { scale: 1 }, 'backOut'));
    }
    this.drag = carry(
      this,
      options.map(({ node }) => node),
      {
        hoverScale: 0.88,
        targets: () => this.open.map(({ node }) => node),
        onDrop: (thing, target) => {
          const board = target.getComponent(QuestionBoard106)!;
          const card = thing.getComponent(AnswerCard)!;
          void this.put(card, board, board.match(card.data, this.getAnsweredGroupId()));
          return true;
        },
        onTap: (thing) => void this.tap(thing.getComponent(AnswerCard)!),
      },
    );
  }

  private get open(): QuestionBoard106[] {
    return this._questionBoardList.filter((board) => !board.isAnswered());
  }

  /** The first number found decides how the others go on. */
  private getAnsweredGroupId(): number {
    return this._questionBoardList.find((board) => board.isAnswered())?.isAnsweredGroupId ?? -1;
  }

  /** The caterpillar is there; the first time, a finger shows the way to its first gap. */
  private async begin(): Promise<void> {
    const { run, _questionBoardList: boards } = this;
    const { topic106_down } = AudioClips.Instance;
    this._caterpillarSpine.play('in', { loop: false });
    this._caterpillarSpine.queue('loop');
    void AudioController.Instance.playEffect(topic106_down);
    if (!this.guide.isOver) void this.tellPlot();
    await run.wait(1);
    const card = this._options.find(({ data }) => boards[0]!.match(data, 0));
    await this.guideDrag(card?.node, boards[0]!.node);
    this.locked = false;
  }

  private async tellPlot(): Promise<void> {
    const { run } = this;
    await Promise.all([run.sound('Audio/PVE/topic_106/plot_second_world'), run.wait(4)]);
    void run.sound('Audio/PVE/topic_106/plot_third_world');
  }

  /** Goes to the first gap; once that is filled, to the first one where it fits. */
  private tap(card: AnswerCard): void {
    const { _questionBoardList: boards } = this;
    const group = this.getAnsweredGroupId();
    const candidates = boards[0]!.isAnswered() ? this.open : boards.slice(0, 1);
    const target = candidates.find((board) => board.match(card.data, group));
    void this.put(card, target ?? (boards[0]!.isAnswered() ? boards.at(-1)! : boards[0]!), !!target, true);
  }

  private async put(
    { node, data }: AnswerCard,
    board: QuestionBoard106,
    isRight: boolean,
    isTapped = false,
  ): Promise<void> {
    const { run, drag } = this;
    this.locked = true;
    if (isTapped) await drag.send(node, board.node.worldPosition, isRight ? 0.2 : 0.4);
    if (!isRight) {
      this.report(false);
      void AudioController.Instance.playEffect(this.wrongAudio);
      shake(run, board.plate.node);
      this.locked = false;
      await drag.home(node);
      return;
    }
    board.answer(data);
    node.opacity = 0;
    const isBack = drag.home(node);
    if (!this.open.length) {
      void this.leave();
      return;
    }
    this.cheer();
    void isBack.then(() => {
      node.opacity = 255;
    });
    this.locked = false;
  }

  /** The longest one is the gladder the more it has. */
  private cheer(): void {
    const { _caterpillarSpine: spine, _caterpillarLength: length } = this;
    const isFirst = this.open.length === this._questionBoardList.length - 1;
    const joy = length === 3 ? '' : length === 4 || !isFirst ? '_1' : '_2';
    this.praise();
    spine.play(`right${joy}`, { loop: false });
    spine.queue(`loop${joy}`);
  }

  /** The second of several numbers sounds as a single one does. */
  private praise(): void {
    const { open, _questionBoardList: boards } = this;
    const { topic106_right, topic106_correct } = AudioClips.Instance;
    const isSecond = boards.length - open.length === 2;
    void AudioController.Instance.playOneShot(
      boards.length === 1 || isSecond ? topic106_right : topic106_correct,
    );
    void AudioController.Instance.playEffect(this.rightAudio);
  }

  private async leave(): Promise<void> {
    const { run, _caterpillarSpine: spine } = this;
    const { seconds, sounds } = EXITS[this._caterpillarLength]!;
    this.tellSolved();
    this.praise();
    spine.play('out', { loop: false });
    await run.wait(1.5);
    void this.playInTurn(sounds);
    await run.wait(seconds - 1.5);
    this.report(true);
  }

  private async playInTurn(sounds: readonly (keyof AudioClips)[]): Promise<void> {
    for (const name of sounds) await this.run.sound(AudioClips.Instance[name]);
  }
}
