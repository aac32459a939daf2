/*
 * Plays the game through its screen: reads the scene tree, picks a button that a finger would hit
 * and taps it on the stage. `goOn` first tries to answer an open page, a card battle or a
 * question, and taps a button only when none of these waits; `goBack` answers an open page or
 * looks for a way out. Both then let the phone's time run for 0.4 s, so that the next step finds a
 * changed screen. Apart from a count of pages, no step relies on what an earlier one saw.
 */
import type { Random } from '#curriculum/random';
import { Button, type Component, director, type Node } from '#engine';
import { nodesAt } from '#engine/input/touch';
import type { Stage } from '#engine/testing/stage';
import { PopupBaseView } from '../Script/app/popups/PopupBaseView.ts';
import { PopupManager } from '../Script/app/popups/PopupManager.ts';
import { SceneManager } from '../Script/app/scenes/SceneManager.ts';
import { CardBattle } from '../Script/battle/table/CardBattle.ts';
import { answer as answerWithCard, canAnswer } from '../Script/battle/testing/playBattle.ts';
import { SceneName } from '../Script/data/paths.ts';
import { homePage } from '../Script/home/map/homePage.ts';
import { QuestionControllerBase } from '../Script/level/play/QuestionControllerBase.ts';
import { answerQuestion } from '../Script/level/testing/answerQuestion.ts';
import { isSessionComplete } from '../Script/user/session/session.ts';
import type { Phone } from '../Script/user/testing/phone.ts';

/** What leads on, and what leads back, the likeliest first. */
const ON = [/positive|^center|ok\b|ButtonStart|confirm|getreward|retry/i];
/**
 * Tried in this order: with `ButtonClose` and `ButtonPositive` in reach, the second pattern takes
 * `ButtonClose`, and the third, which would press on, gets no turn.
 */
const BACK = [
  /negative|cancel|leave|quit/i,
  /close|back|return|exit|HomePage/i,
  /positive|ok\b|retry|getreward|report|button|ground/i,
];
/** These leave the game. */
const NEVER = /debug|UserCenter|ButtonLogin/i;

/** Answers what is asked, and otherwise taps on what lies uppermost, as somebody does who can't read. */
export class Child {
  /** The stage, with the phone's time. */
  readonly stage: Stage;
  private pages = 0;

  constructor(
    readonly phone: Phone,
    private readonly mobile: string,
  ) {
    // Inherits all from the phone's stage but `advance`, which goes through `phone.play`. The
    // phone's own stage isn't changed.
    this.stage = Object.create(phone.stage, { advance: { value: (time: number) => phone.play(time) } });
  }

  /**
   * The scene's name alone isn't enough: a popup may lie above the map, a scene may be loading, or
   * the session may be incomplete.
   */
  get isHome(): boolean {
    return (
      director.sceneName === SceneName.MainScene &&
      !!homePage()?.node.activeInHierarchy &&
      isSessionComplete() &&
      !SceneManager.Instance.isLoadingScene() &&
      !PopupManager.Instance.hasPopup()
    );
  }

  /** Those that a finger would hit. */
  get buttons(): Node[] {
    const buttons = director.world.getComponentsInChildren(Button);
    return buttons
      .filter(({ interactable, node }) => interactable && isWithinReach(node))
      .map(({ node }) => node);
  }

  /** Where the child is, and what it could tap. */
  get sight(): string {
    const popups = director.canvas?.getChildByName('PopupLayer')?.children.map(({ name }) => name) ?? [];
    return `${director.sceneName}: ${popups}; within reach ${this.buttons.map(({ name }) => name)}`;
  }

  /** Does what is next: gives the answer that is asked for, or goes on. */
  async goOn(): Promise<void> {
    if (!(await this.answer())) await this.tapOne(ON);
    await this.phone.play(0.4);
  }

  /**
   * Pages 1, 3, 5 get the mobile number, pages 2, 4, 6 get 'guest', so a refused login can't hold
   * the child for ever.
   */
  async goBack(): Promise<void> {
    // Somebody who can't log in plays without an account.
    if (this.phone.isPageOpen) await this.phone.answerPage(++this.pages % 2 ? this.mobile : 'guest');
    else await this.tapOne(BACK);
    await this.phone.play(0.4);
  }

  async tap(name: string): Promise<boolean> {
    const node = this.buttons.find((button) => button.name === name);
    if (node) await this.stage.tap(node);
    return !!node;
  }

  /** The button of a piece of the map, or the piece itself. */
  async tapIn(piece: Component | undefined): Promise<void> {
    // The piece itself hasn't passed through `buttons`, hence the second look at its reach.
    // Without a piece nothing happens, so callers can hand in what `find` gives.
    const button = piece && (this.buttons.find((node) => isWithin(node, piece.node)) ?? piece.node);
    if (button && isWithinReach(button)) await this.stage.tap(button);
  }

  reaches(node: Node): boolean {
    return this.buttons.some((button) => isWithin(button, node));
  }

  async tapAny(names: RegExp, random: Random): Promise<void> {
    const buttons = this.buttons.filter(({ name }) => names.test(name));
    if (buttons.length) await this.stage.tap(random.pick(buttons));
  }

  /** The first of these that there is. */
  private async tapOne(names: readonly RegExp[]): Promise<void> {
    // `NEVER` has to go first: `ButtonLogin` would match `button` in the last pattern of `BACK`.
    const buttons = this.buttons.filter(({ name }) => !NEVER.test(name));
    for (const one of names) {
      const node = buttons.findLast(({ name }) => one.test(name));
      if (node) return this.stage.tap(node);
    }
  }

  /** False when nothing is asked. */
  private async answer(): Promise<boolean> {
    if (this.phone.isPageOpen) {
      await this.phone.answerPage(this.mobile);
      return true;
    }
    const battle = director.scene?.getComponentInChildren(CardBattle);
    // With its first card covered, the battle isn't answered here, and `goOn` can tap what lies
    // above it.
    if (battle && canAnswer(battle) && isWithinReach(battle.card_nodes[0]!)) {
      await answerWithCard(this.stage, battle, true);
      return true;
    }
    const game = director.scene?.getComponentInChildren(QuestionControllerBase);
    const asked = game?.asked.at(-1);
    // Only the newest question counts, and only while it is unsolved and the game takes taps.
    const isOpen = game && asked && !asked.state && !asked.isSolved && !game.clickLock && !game.pauseTime;
    if (!isOpen || isCovered(game.node)) return false;
    // Something may come in between.
    await answerQuestion(this.stage, game, true).catch(() => {});
    // True even after a failed answer: the next `goOn` looks at the screen anew.
    return true;
  }
}

function isWithinReach(node: Node): boolean {
  if (!node.activeInHierarchy) return false;
  // Only the middle counts: a box at x 900, 200 wide, has it at 1000 and is out of reach on a
  // screen 960 wide.
  const { x, y, width, height } = node.boxInWorld;
  const [midX, midY] = [x + width / 2, y + height / 2];
  if (midX < 0 || midX > director.width || midY < 0 || midY > director.height) return false;
  const [hit] = nodesAt(director.world, midX, midY);
  return !!hit && isWithin(hit, node);
}

function isWithin(node: Node, outer: Node): boolean {
  for (let each: Node | null = node; each; each = each.parent) if (each === outer) return true;
  return false;
}

/**
 * A game inside the uppermost popup isn't covered by it; popups that are inactive or lack a
 * `PopupBaseView` don't count.
 */
function isCovered(node: Node): boolean {
  const popups = director.canvas?.getChildByName('PopupLayer')?.children ?? [];
  const uppermost = popups.findLast((popup) => popup.active && popup.getComponent(PopupBaseView));
  return !!uppermost && !isWithin(node, uppermost);
}
