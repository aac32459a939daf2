import { Component, type Node, type Prefab, type Sprite } from '#engine';
import { fromBelow, inRow, standPictures } from '../../../frame/pictures/groups.ts';
import { questionContext } from '../../../frame/questionContext.ts';
import { Bottle91 } from './Bottle91.ts';
import { type HintBoard91, HintBoard91State } from './HintBoard91.ts';

/** Height of the drawer's front, which bears the dots. */
const FRONT = 74;

/** A drawer of the freezer holds one jar's content. */
export class Drawer91 extends Component {
  container!: Node;
  bottlePfb!: Prefab;
  hintBoard!: HintBoard91;
  highlightBg!: Node;
  result!: Sprite;

  answer = -2;
  /** What it got came from there. */
  bottle: Bottle91 | null = null;

  /** -1 while it is empty. */
  get num(): number {
    return this.bottle?.num ?? -1;
  }

  init(answer: number): void {
    this.answer = answer;
    this.empty();
  }

  setSize(width: number, height: number): void {
    this.node.setSize(width, height);
    this.hintBoard.init(this.answer, width);
    this.hintBoard.node.y = (FRONT - height) / 2;
    this.container.setSize(width - 44, height - FRONT - 34).setPosition(0, FRONT / 2 - 2);
    this.highlightBg.setSize(width + 20, height + 20);
    this.result.node.setPosition(width / 2 - 12, 20 - height / 2);
    if (this.bottle) this.fill(this.bottle);
  }

  /** Takes a jar's content in place of what it held. */
  fill(bottle: Bottle91): void {
    const { container } = this;
    const { num, img } = bottle;
    this.bottle = bottle;
    container.destroyAllChildren();
    if (img) {
      const stand = container.width > 2 * container.height ? inRow : fromBelow;
      standPictures(container, img, stand(num, container));
      return;
    }
    const jar = container.addChild(this.bottlePfb.instantiate());
    jar.scale = 0.4;
    jar.getComponent(Bottle91)!.init(num);
  }

  empty(): void {
    this.bottle = null;
    this.container.destroyAllChildren();
    this.hintBoard.setState(HintBoard91State.Normal);
    this.result.node.active = false;
  }

  isRight(): boolean {
    return this.num === this.answer;
  }

  isAnswered(): boolean {
    return !!this.bottle;
  }

  setHighlight(isOn: boolean): void {
    this.highlightBg.active = isOn;
  }

  /** Tells whether the content belongs there; not in a test. */
  setResult(isRight: boolean): void {
    this.hintBoard.setState(isRight ? HintBoard91State.Right : HintBoard91State.Wrong);
    this.result.picture = isRight ? 'Texture/art/badge-right' : 'Texture/art/badge-wrong';
    this.result.node.active = questionContext(this.node) !== 'placement';
  }
}
