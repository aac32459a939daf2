import { Component, Figure, Layout, Node, type Prefab, type ScrollView, tween } from '#engine';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import type { Run } from '../../frame/Run.ts';
import type { Climber } from './Climber.ts';
import { sound } from './sounds.ts';
import { spawnOneBird, TreePlatform } from './TreePlatform.ts';

/** Of two platforms each. */
const FIRST_GROUPS = 5;
/** What can be seen above the topmost trunk: the crown, the mother, and her birds in the air. */
const SKY = 1460;
/** Seconds in which the view follows the bean. */
const FOLLOW = 0.5;

const FLOCK = [
  'fly_1',
  'fly_2',
  'fly_3',
  'fly_4',
  'fly_5',
  'stand_1',
  'stand_2',
  'stand_3',
  'stand_4',
  'stand_5',
];

/** The tree and all that lives on it: one space, upwards from the ground, that only grows at its top. */
export class Tree extends Component {
  scrollView!: ScrollView;
  platformGroupContainer!: Node;
  pbPlatformGroup!: Prefab;
  treeMiddleContainer!: Node;
  pbTreeMiddle!: Prefab;
  /** Crown and mother. */
  top!: Node;
  /** Rays behind the mother, when all are home. */
  glory!: Node;
  birdLayer!: Node;
  climber!: Climber;
  spMother!: Figure;
  FXLayer!: Node;
  pbBird!: Prefab;
  pbFirework!: Prefab;

  readonly platforms: TreePlatform[] = [];
  /** Platforms behind the bean; the next one has this index. */
  climbed = 0;

  private ground = 0;
  /** The height that is in view; none while the bean stands on the ground. */
  private inView: number | null = null;

  protected override onLoad(): void {
    this.ground = this.climber.node.y;
    for (let i = 0; i < FIRST_GROUPS; i++) this.insertPlatformGroup();
  }

  protected override start(): void {
    this.scrollView.scrollToBottom();
    this.scrollView.view.on('size-changed', () => this.scheduleOnce(this.keepInView), this);
  }

  /** Two more platforms; nothing that stands already moves. */
  insertPlatformGroup(): void {
    const group = append(this.platformGroupContainer, this.pbPlatformGroup);
    for (const platform of group.getComponentsInChildren(TreePlatform)) {
      platform.index = this.platforms.push(platform) - 1;
      platform.spawnBirds(this.birdLayer);
    }
    append(this.treeMiddleContainer, this.pbTreeMiddle);
    const { content, offset } = this.scrollView;
    const grown = this.treeMiddleContainer.height - this.top.y;
    this.top.y += grown;
    content.height = this.node.y + this.top.y + SKY;
    // The view counts from the top.
    this.scrollView.scrollTo({ y: offset.y + grown });
  }

  /** One platform up. */
  async climb(): Promise<void> {
    const { platforms, climbed } = this;
    this.climbed++;
    await this.climber.climb(platforms[climbed - 1], platforms[climbed]!, (y) => this.scrollToTargetY(y));
  }

  /** The next bird calls. */
  wakeNext(): void {
    const bird = this.platforms[this.climbed]?.bird;
    if (bird) bird.node.active = true;
  }

  /** The bean slips where it stands, and the next bird gets a fright. */
  async stumble(timeScale = 1): Promise<void> {
    const target = this.platforms[this.climbed]!;
    target.bird.play('wrong', { loop: false });
    target.bird.queue('loop_1');
    sound(AudioClips.Instance.topic107_10, AudioClips.Instance.topic107_16);
    await this.climber.stumble(target, timeScale);
  }

  /** The bean leaps up to the mother, and so many birds are home. Settles when that has been celebrated. */
  async comeHome(run: Run, birds: number): Promise<void> {
    const { spMother, climber } = this;
    spMother.play('play', { loop: false });
    const firstJoy = spMother.queue('win', { loop: false });
    spMother.queue('win');
    const leap = () => {
      const { x, y } = spMother.node.worldPosition;
      const home = this.node.toLocal(x, y);
      void climber.leap(home);
      this.scrollToTargetY(home.y);
    };
    climber.spine.play(`end_win_${this.isOnLeft ? 'r' : 'l'}`, { loop: false, on: { jump_start: leap } });
    void run.wait(2).then(() => this.reunite(birds));
    await run.until(firstJoy.ended);
    await run.wait(1.5);
  }

  /** Not enough birds are saved: the bean takes heart again. */
  async takeHeart(): Promise<void> {
    const { spine } = this.climber;
    sound(AudioClips.Instance.topic107_3, AudioClips.Instance.topic107_12);
    const ending = spine.play(`end_${this.isOnLeft ? 'r' : 'l'}`, { loop: false });
    spine.queue('loop_l');
    await ending.ended;
  }

  private get isOnLeft(): boolean {
    return !!this.platforms[this.climbed - 1]?.isLeft;
  }

  private reunite(birds: number): void {
    this.climber.node.active = false;
    FLOCK.slice(0, birds).forEach((part, i) => {
      const place = this.spMother.node.addChild(new Node(part));
      this.spMother.attach(`root/${part}`, place);
      spawnOneBird(this.pbBird, i, place).play(part.startsWith('fly') ? 'fly' : 'end_win');
    });
    Object.assign(this.glory, { active: true, opacity: 0, worldPosition: this.spMother.node.worldPosition });
    tween(this.glory).to(0.6, { opacity: 190 }).start();
    sound(AudioClips.Instance.topic107_11, AudioClips.Instance.topic107_20);
    if (birds >= FLOCK.length) void this.showFirework();
  }

  private async showFirework(): Promise<void> {
    const firework = this.FXLayer.addChild(this.pbFirework.instantiate());
    firework.worldPosition = this.spMother.node.worldPosition;
    await firework.getComponent(Figure)!.play('play', { loop: false }).ended;
    firework.destroy();
  }

  /** Shows that height of the tree, a sixth of the screen higher than the bean stood at the start. */
  private scrollToTargetY(y: number, seconds = FOLLOW): void {
    const { scrollView } = this;
    this.inView = y;
    const way = y - this.ground - scrollView.view.height / 6;
    scrollView.scrollTo({ y: scrollView.maxOffset.y - way }, seconds);
  }

  private readonly keepInView = (): void => {
    if (this.inView === null) this.scrollView.scrollToBottom();
    else this.scrollToTargetY(this.inView, 0);
  };
}

function append(container: Node, prefab: Prefab): Node {
  const part = container.addChild(prefab.instantiate());
  container.getComponent(Layout)!.updateLayout();
  return part;
}
