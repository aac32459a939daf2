import { Align, type Figure, Layout, type Node, type Prefab, tween } from '#engine';
import { LOG_TAG } from '../../../../data/log/QZLog.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import { carry } from '../../../frame/drag/carry.ts';
import type { Drag } from '../../../frame/drag/Drag.ts';
import { TopicViewBaseGuideFullScreen } from '../../../frame/guide/TopicViewBaseGuideFullScreen.ts';
import { readPairs } from '../readCounts.ts';
import { Land99 } from './Land99.ts';
import { SeedCarrier } from './SeedCarrier.ts';
import {
  HARVEST_TIME,
  LandState99,
  TOPIC_INTERVAL,
  type VegetableCFG,
  vegetableCFGs,
} from './TopicDefine99.ts';
import { BagState100 } from './TopicDefine100.ts';

/** Small fields are drawn larger. */
const LARGEST = 1.25;
/** Of fields in the wrong-question book, and of the bags beside them: a single one can be larger. */
const ON_CARD = { field: 0.76, bag: 0.85, onlyBag: 1.2 };
/** From a bag's middle to its side. */
const BAG = 98;

/** Plots of each field, and number and content of each bag. */
export interface Farm {
  fields: number[];
  bags: number[];
  kinds: readonly VegetableCFG[];
}

const bagOf = (thing: Node) => thing.getComponent(SeedCarrier)!;
const landOf = (thing: Node) => thing.getComponent(Land99)!;

/** Each bag of seeds belongs to the field with as many plots. When all have grown, the harvesters come. */
export class TopicView100 extends TopicViewBaseGuideFullScreen {
  vegetableCFGs = vegetableCFGs;
  scarecrowSp: Figure | null = null;
  landContainer!: Node;
  bagContainer!: Node;
  landPfb!: Prefab;
  bagPfb!: Prefab;

  protected readonly tag: LOG_TAG = LOG_TAG.TopicView100;
  readonly lands: Land99[] = [];
  readonly bags: SeedCarrier[] = [];
  protected drag!: Drag;
  private growing: Promise<void>[] = [];

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.build(this.readFarm());
    if (this.context === 'preview') return;
    this.locked = false;
    const { restScale = 1 } = this.bags[0] ?? {};
    const bags = this.bags.map(({ node }) => node);
    this.drag = carry(this, bags, {
      scale: 1.1 / restScale,
      hoverScale: 0.9 / restScale,
      targets: () => this.lands.map(({ node }) => node),
      onPick: (thing) => bagOf(thing).setState(BagState100.InHand),
      onHover: (target, thing) => {
        bagOf(thing).setState(target ? BagState100.Hover : BagState100.InHand);
        for (const land of this.lands) land.setHighlight(land.node === target);
      },
      onHome: (thing) => bagOf(thing).setState(BagState100.Reset),
      onTap: (thing) => void this.tap(bagOf(thing)),
      onDrop: (thing, target) => {
        const [bag, land] = [bagOf(thing), landOf(target)];
        const isRight = this.accept(bag, land);
        if (isRight) this.sow(bag, land);
        return isRight;
      },
    });
    this.initGuide();
  }

  override getUserAnswer(): string[] {
    return this.lands.map(({ answer }) => `${answer}`);
  }

  /** Each bag that was right lies beside its field. */
  override restoreUserAnswer(answers: string[]): void {
    for (const [i, answer] of answers.entries()) {
      const land = this.lands[i];
      const bag = this.bags.find((bag) => !bag.isPreviewed() && bag.num === Number(answer));
      if (!bag || !land?.match(bag.num)) continue;
      bag.node.setParent(land.node);
      bag.setState(BagState100.Preview);
      bag.node.setPosition(land.node.width / 2 + BAG * this.bagOnCard - 16, 0).scale = this.bagOnCard;
      land.vegetableCFG = bag.vegetableCFG;
      void land.setState(LandState99.Preview);
    }
  }

  private get bagOnCard(): number {
    return this.lands.length > 1 ? ON_CARD.bag : ON_CARD.onlyBag;
  }

  protected readFarm(): Farm {
    const { places, carried } = readPairs(this, this.tag);
    const kinds = Utils.getRandomItemsOfArray(this.vegetableCFGs, carried.length);
    return { fields: places, bags: carried, kinds };
  }

  /** The first time, a finger shows where the first bag belongs. */
  protected initGuide(): void {
    const [bag] = this.bags;
    const land = this.lands.find((land) => bag && land.match(bag.num));
    void this.guideDrag(bag?.node, land?.node);
  }

  protected async tap(_bag: SeedCarrier): Promise<void> {}

  /** Whether a bag's seeds fill a field that still waits for some; a wrong one is an answer too. */
  protected accept(bag: SeedCarrier, land: Land99): boolean {
    const isRight = land.isFree() && land.match(bag.num);
    void this._playScarecrow(isRight);
    if (!isRight) this.report(false);
    return isRight;
  }

  protected sow(bag: SeedCarrier, land: Land99): void {
    this.drag.remove(bag.node);
    // Above all fields, where it was let go.
    bag.node.setParent(this.contentNode, true);
    bag.setState(BagState100.Dumped);
    land.vegetableCFG = bag.vegetableCFG;
    this.growing.push(land.setState(LandState99.Answered));
    if (this.growing.length === this.lands.length) void this.judge();
  }

  /** All fields are sown. */
  private async judge(): Promise<void> {
    const { run } = this;
    this.locked = true;
    this.tellSolved();
    await run.until(Promise.all(this.growing));
    if (this.context === 'level') {
      void run.play(tween(this.tray).to(0.4, { bottom: -this.tray.node.height }, 'sineIn'));
      for (const [i, land] of this.lands.entries()) void run.wait(0.2 * (i + 1)).then(() => land.harvest());
      await run.wait(HARVEST_TIME);
    }
    await run.wait(TOPIC_INTERVAL);
    this.report(true);
  }

  private async _playScarecrow(isRight: boolean): Promise<void> {
    const { scarecrowSp } = this;
    if (await this.run.playFigure(scarecrowSp, isRight ? 'right' : 'wrong')) scarecrowSp?.play('idle');
  }

  private build({ fields, bags, kinds }: Farm): void {
    const { landContainer, bagContainer } = this;
    landContainer.destroyAllChildren();
    bagContainer.destroyAllChildren();
    this.growing = [];
    this.scarecrowSp?.play('idle');
    this.lands.length = this.bags.length = 0;
    for (const count of fields) {
      const land = landOf(landContainer.addChild(this.landPfb.instantiate()));
      land.init(count);
      this.lands.push(land);
    }
    for (const [i, num] of bags.entries()) {
      const bag = bagOf(bagContainer.addChild(this.bagPfb.instantiate()));
      bag.init(num, kinds[i % kinds.length]!);
      this.bags.push(bag);
    }
    this.bringBack();
    const row = bagContainer.getComponent(Layout)!;
    row.enabled = true;
    if (row.type === 'row') row.spacingX = bags.length === 2 ? 130 : 30;
    row.updateLayout();
    // What is carried away leaves its place free.
    row.enabled = false;
  }

  /** Where the bags lie; a foldable may be opened while it leaves or comes. */
  private get tray(): Align {
    return this.bagContainer.parent!.getComponent(Align)!;
  }

  /** The tray comes up again with the next fields. */
  private bringBack(): void {
    if (!this.tray.bottom) return;
    this.landContainer.opacity = 0;
    void this.run.play(tween(this.tray).to(0.3, { bottom: 0 }, 'sineOut'));
    void this.run.play(tween(this.landContainer).to(0.3, { opacity: 255 }, 'sineOut'));
  }

  /** Barn and scarecrow are whole. */
  protected override get cutAtTop(): number {
    return 264;
  }

  /** The fields are as large as there is room for. */
  protected override arrange(): void {
    const { landContainer } = this;
    const area = landContainer.parent!;
    landContainer.getComponent(Layout)!.updateLayout();
    const width = Math.max(...this.lands.map(({ node }) => node.width));
    const isCard = this.context === 'preview';
    const most = isCard ? ON_CARD.field : LARGEST;
    landContainer.scale = Math.min(most, area.width / width, area.height / landContainer.height);
    if (isCard) landContainer.x = -BAG * this.bagOnCard * landContainer.scale;
  }
}
