import { Layout, type Node, type Prefab, tween } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { TOPICTYPE } from '../../../data/questions/topicTypes.ts';
import { Utils } from '../../../data/tools/Utils.ts';
import { TopicViewBaseGuide } from '../../frame/guide/TopicViewBaseGuide.ts';
import { ItemRes } from '../../frame/pictures/ItemRes.ts';
import { shake } from '../../frame/verdicts.ts';
import { ConnectLine } from './ConnectLine.ts';
import { FingerLine } from './FingerLine.ts';
import { SelectItem58, SelectItem58State } from './SelectItem58.ts';

const { Normal, Selected, Linkded, Right, Wrong } = SelectItem58State;

/** Equal numbers are linked by lines, which a finger draws, or a tap on both ends; then all are judged. */
export class TopicView58 extends TopicViewBaseGuide {
  selectItemPfb!: Prefab;
  connectLinePfb!: Prefab;
  leftContainer!: Node;
  rightContainer!: Node;
  btnReset!: Node;

  readonly leftItems: SelectItem58[] = [];
  readonly rightItems: SelectItem58[] = [];

  private readonly finger = new FingerLine({
    isOpen: () => !this.locked,
    makeLine: () => this.makeLine(),
    endsFor: (item) => (this.leftItems.includes(item) ? this.rightItems : this.leftItems),
    onTap: (item) => this.onClickItem(item),
    onPull: (item) => this.pull(item),
    onDrop: (item, end) => this.drop(item, end),
  });

  /** "3,1,2|2,3,1": the numbers of both columns. */
  override updateTopicUI(): void {
    super.updateTopicUI();
    const { nativeTopic, type } = this.config!;
    const [left = [], right = []] = nativeTopic.split('|').map((column) => column.split(',').map(Number));
    const { items, shapes } = this.getComponent(ItemRes)!;
    const inDigits = type === TOPICTYPE.Topic59;
    this.fill(
      this.leftItems,
      this.leftContainer,
      left,
      inDigits ? shapes[0] : Utils.getRandomItemOfArray(items),
    );
    this.fill(this.rightItems, this.rightContainer, right, inDigits ? undefined : shapes[0]);
    const numbers = [...right];
    if (!left.every((number) => numbers.includes(number) && numbers.splice(numbers.indexOf(number), 1)))
      throw new Error(`not all can be linked: ${nativeTopic}`);
    this.node.height = Math.max(this.leftContainer.height, this.rightContainer.height);
    this.btnReset.active = false;
    this.parseShowGuide(this.leftItems, this.rightItems);
  }

  parseShowGuide([first]: readonly SelectItem58[], rightItems: readonly SelectItem58[]): void {
    if (this.guide.isOver || !first) return;
    const steps = [first, rightItems.find((item) => item.isMatched(first))!];
    void this.guide.show(steps.map(({ node }) => node));
  }

  onClickItem(item: SelectItem58): void {
    if (this.locked) return;
    this.goOn();
    if (item.mate) item.reset();
    else item.state = item.state === Selected ? Normal : Selected;
    const column = this.leftItems.includes(item) ? this.leftItems : this.rightItems;
    for (const other of column) if (other !== item && other.state === Selected) other.state = Normal;
    this.pair();
    this.judge();
  }

  /** Links the items that are chosen, one in each column. */
  pair(): void {
    const isChosen = ({ state }: SelectItem58) => state === Selected;
    const [left, right] = [this.leftItems.find(isChosen), this.rightItems.find(isChosen)];
    if (left && right) left.linkWith(right, this.makeLine());
  }

  /** As soon as every item on the left has its line. */
  judge(): void {
    const { leftItems } = this;
    this.btnReset.active = leftItems.some(({ state }) => state === Linkded);
    if (!leftItems.every(({ state }) => state === Linkded)) return;
    this.locked = true;
    const isRight = leftItems.every((item) => item.isMatched(item.mate));
    if (this.context !== 'placement') this.tellLinks(isRight);
    this.report(isRight);
  }

  private tellLinks(isRight: boolean): void {
    for (const item of this.leftItems) this.tell(item);
    if (!isRight) void this.run.wait(1).then(() => this.reset());
  }

  reset(): void {
    for (const item of [...this.leftItems, ...this.rightItems]) item.reset();
    this.locked = false;
    this.btnReset.active = false;
  }

  onClickReset(): void {
    if (!this.locked) this.reset();
  }

  override onNoAction(): void {
    super.onNoAction();
    shake(this.run, this.leftContainer.parent!);
  }

  /** For each item on the left the place of the one that it is linked with. */
  override getUserAnswer(): string[] {
    return this.leftItems.flatMap(({ mate }) => (mate ? [`${mate.idx}`] : []));
  }

  override restoreUserAnswer(answers: string[]): void {
    this.leftItems.forEach((item, i) => {
      const mate = this.rightItems[Number(answers[i]) - 1];
      if (mate && !mate.mate) item.linkWith(mate, this.makeLine());
    });
  }

  private fill(items: SelectItem58[], column: Node, numbers: readonly number[], picture?: PicturePath): void {
    column.destroyAllChildren();
    items.length = 0;
    for (const number of numbers) {
      const item = column.addChild(this.selectItemPfb.instantiate()).getComponent(SelectItem58)!;
      item.init(number, picture);
      item.side = items === this.leftItems ? 1 : -1;
      item.idx = items.push(item);
      this.finger.add(item);
    }
    column.getComponent(Layout)!.updateLayout();
  }

  /** A tap on a line takes it back. */
  private makeLine(): ConnectLine {
    const line = this.node.addChild(this.connectLinePfb.instantiate()).getComponent(ConnectLine)!;
    line.node.on('touch-end', () => this.onClickLine(line), this);
    return line;
  }

  private onClickLine(line: ConnectLine): void {
    if (this.locked) return;
    this.onUserOparate();
    this.leftItems.find((item) => item.line === line)?.reset();
    this.btnReset.active = this.leftItems.some(({ state }) => state === Linkded);
  }

  private pull(item: SelectItem58): void {
    this.goOn();
    for (const other of [...this.leftItems, ...this.rightItems])
      if (other.state === Selected) other.state = Normal;
    item.reset();
    item.state = Selected;
  }

  private drop(item: SelectItem58, end: SelectItem58 | undefined): void {
    if (end) {
      end.reset();
      this.goOn();
      end.state = Selected;
    } else item.state = Normal;
    this.pair();
    this.judge();
  }

  /** The child does the next thing. */
  private goOn(): void {
    this.onUserOparate();
    void AudioController.Instance.playCommonEffect();
    this.guide.next();
  }

  private tell(item: SelectItem58): void {
    const { mate, line } = item;
    const isRight = item.isMatched(mate);
    item.state = isRight ? Right : Wrong;
    mate!.state = item.state;
    line!.verdict = isRight ? 'right' : 'wrong';
    if (!isRight) void this.run.play(tween(line!.node).to(0.5, { opacity: 0 }).to(0.5, { opacity: 255 }));
  }
}
