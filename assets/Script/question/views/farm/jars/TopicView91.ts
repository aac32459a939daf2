import { director, type Figure, Layout, type Node, type Prefab } from '#engine';
import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { TOPICTYPE } from '../../../../data/questions/topicTypes.ts';
import { CommonTools } from '../../../../data/tools/CommonTools.ts';
import type { Drag } from '../../../frame/drag/Drag.ts';
import { underFinger } from '../../../frame/drag/dropRules.ts';
import { TopicViewBaseGuide } from '../../../frame/guide/TopicViewBaseGuide.ts';
import { ItemRes } from '../../../frame/pictures/ItemRes.ts';
import { shake } from '../../../frame/verdicts.ts';
import { readPairs } from '../readCounts.ts';
import { Bottle91, Bottle91State } from './Bottle91.ts';
import { Drawer91 } from './Drawer91.ts';

const WIDTH = 616;
const GAP = 16;
/** Around the drawers: above, and in all. */
const LID = 97;
const CASE = 134;

const bottleOf = (thing: Node) => thing.getComponent(Bottle91)!;

/** Each jar's content belongs into the drawer with as many dots. */
export class TopicView91 extends TopicViewBaseGuide {
  bottlePfb!: Prefab;
  drawerPfb!: Prefab;
  bottleContainer!: Node;
  drawerContainer!: Node;
  freezer!: Node;
  hills!: Node;
  btnClear!: Node;
  /** The freezer's own opinion. */
  emoji!: Figure;

  readonly bottles: Bottle91[] = [];
  readonly drawers: Drawer91[] = [];
  private drag!: Drag;

  protected override onLoad(): void {
    super.onLoad();
    director.events.on('resize', this.placeDrawers, this);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    director.events.offOwner(this);
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { places, carried } = readPairs(this, LOG_TAG.TopicView91);
    this.buildDrawers(places);
    this.buildBottles(carried);
    this.emoji.node.active = false;
    const isPreview = this.context === 'preview';
    for (const part of [this.hills, this.btnClear, this.bottleContainer.parent!]) part.active = !isPreview;
    if (isPreview) return;
    this.locked = false;
    this.drag = this.makeDrag({
      rule: underFinger,
      scale: 0.5,
      targets: () => this.drawers.map(({ node }) => node),
      canTake: (thing) => !bottleOf(thing).isDumped(),
      onPick: (thing) => bottleOf(thing).setState(Bottle91State.Moving),
      onHover: (target) => {
        for (const drawer of this.drawers) drawer.setHighlight(drawer.node === target);
      },
      onHome: (thing) => bottleOf(thing).isMoving() && bottleOf(thing).setState(Bottle91State.Initial),
      // The empty jar goes home.
      onDrop: (thing, target) => {
        this.pour(bottleOf(thing), target.getComponent(Drawer91)!);
        return false;
      },
    });
    for (const { node } of this.bottles) this.drag.add(node);
    const [bottle] = this.bottles;
    const drawer = this.drawers.find(({ answer }) => answer === bottle?.num);
    void this.guideDrag(bottle?.node, drawer?.node);
  }

  /** Everything back into its jar. */
  onClickClear(): void {
    if (this.locked) return;
    for (const bottle of this.bottles) bottle.setState(Bottle91State.Initial);
    for (const drawer of this.drawers) drawer.empty();
  }

  override onNoAction(): void {
    super.onNoAction();
    for (const bottle of this.bottles)
      if (!bottle.isDumped() && !bottle.isMoving()) shake(this.run, bottle.node);
  }

  override getUserAnswer(): string[] {
    return this.drawers.map(({ num }) => `${num}`);
  }

  override restoreUserAnswer(answers: string[]): void {
    for (const [i, answer] of answers.entries()) {
      const bottle = this.bottles.find(({ num }) => num === Number(answer));
      const drawer = this.drawers[i];
      if (!bottle || !drawer) continue;
      drawer.fill(bottle);
      drawer.setResult(drawer.isRight());
    }
  }

  private pour(bottle: Bottle91, drawer: Drawer91): void {
    drawer.bottle?.setState(Bottle91State.Initial);
    drawer.fill(bottle);
    bottle.setState(Bottle91State.Dumped);
    if (this.drawers.every((each) => each.isAnswered())) void this.judge();
  }

  /** All drawers are full. After a wrong answer everything goes back for another try. */
  private async judge(): Promise<void> {
    const { run, drawers } = this;
    const isRight = drawers.every((drawer) => drawer.isRight());
    this.locked = true;
    if (isRight) this.tellSolved();
    for (const drawer of drawers) drawer.setResult(drawer.isRight());
    if (this.context !== 'placement') void this.showFace(isRight);
    await run.wait(1);
    this.report(isRight);
    if (isRight) return;
    await run.wait(1);
    this.locked = false;
    this.onClickClear();
  }

  private async showFace(isRight: boolean): Promise<void> {
    const { emoji } = this;
    emoji.node.active = true;
    if (await this.run.playFigure(emoji, isRight ? 'happy' : 'sad')) emoji.node.active = false;
  }

  private buildDrawers(counts: readonly number[]): void {
    const { drawerContainer, drawers } = this;
    drawerContainer.destroyAllChildren();
    drawers.length = 0;
    for (const count of counts) {
      const drawer = drawerContainer.addChild(this.drawerPfb.instantiate()).getComponent(Drawer91)!;
      drawer.init(count);
      drawers.push(drawer);
    }
    this.placeDrawers();
  }

  /** Above each other; side by side on tablets. */
  private placeDrawers(): void {
    const { drawerContainer, freezer, drawers } = this;
    const isPad = CommonTools.Instance.getIsPad();
    const width = isPad ? (WIDTH - GAP * (drawers.length - 1)) / drawers.length : WIDTH;
    const height = isPad ? 280 : 194;
    for (const drawer of drawers) {
      drawer.setSize(width, height);
      drawer.node.setPosition(0, 0);
    }
    const layout = drawerContainer.getComponent(Layout)!;
    layout.type = isPad ? 'row' : 'column';
    drawerContainer.setSize(WIDTH, height);
    layout.updateLayout();
    this.node.height = drawerContainer.height + CASE;
    freezer.height = this.node.height;
    drawerContainer.y = (CASE - 2 * LID) / 2;
  }

  private buildBottles(counts: readonly number[]): void {
    const { bottleContainer: row, bottles } = this;
    const pictures = this.getComponent(ItemRes)?.getRandomImgs(counts.length) ?? [];
    const layout = row.getComponent(Layout)!;
    row.destroyAllChildren();
    bottles.length = 0;
    for (const [i, count] of counts.entries()) {
      const bottle = bottleOf(row.addChild(this.bottlePfb.instantiate()));
      bottle.init(count, this.topicType === TOPICTYPE.Topic92 ? null : pictures[i]);
      bottles.push(bottle);
    }
    layout.enabled = true;
    layout.updateLayout();
    layout.enabled = false;
  }
}
