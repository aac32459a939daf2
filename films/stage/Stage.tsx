import { build, director, type Element, frame, type Node, tween, wait } from '#engine';
import { naturalSeconds } from '#engine/audio/naturalSeconds';
import { Blank } from '#script/question/frame/cells/Blank';
import { Talk } from '#script/question/frame/level/Talk';
import { Bean } from '../../assets/resources/Prefabs/pieces/level/frame.tsx';
import { BlankCell } from '../../assets/resources/Prefabs/pieces/question/cells.tsx';
import { across, Cell } from './cells.tsx';
import { grow, inTurn, nod } from './moves.ts';
import { heard, play } from './sounds.ts';

/** A film: its beats follow each other in `play`. */
export interface Film {
  /** As parents and children find it in the list. */
  name: string;
  /** The level that it explains. */
  chapter: number;
  /** Its picture in the list. */
  cover: Element;
  play(stage: Stage): Promise<void>;
}

/** What the bean says, in seconds from the beginning. */
export interface Cue {
  from: number;
  to: number;
  words: string;
}

type Cells<T> = { -readonly [K in keyof T]: Node };

/** After each sentence, so that the picture is seen as well. */
const BREATH = 0.6;
const SHEET = { top: 284, bottom: -498 };
/** Of the sheet around what lies on it. */
const MARGIN = 46;

const scenery = (
  <node name="Canvas">
    <sprite picture="Texture/backdrop/sky" type="simple" width={768} height={1024} />
    <sprite picture="Texture/scenery/hills-far" y={-90} />
    <sprite picture="Texture/scenery/hills-near" y={-180} />
    <sprite picture="Texture/backdrop/ground" type="simple" width={768} height={400} anchorY={1} y={-260} />
    <sprite name="Sheet" picture="Texture/ui/panel" width={704} height={200} anchorY={1} y={SHEET.top} />
    <node name="Board" y={(SHEET.top + SHEET.bottom) / 2} />
    <node name="Bean" y={SHEET.top - 6}>
      <Bean />
    </node>
  </node>
);

/** Where a film plays: the bean that tells it, and the sheet on which things happen. */
export class Stage {
  readonly cues: Cue[] = [];
  readonly begin = frame.time;
  /** Height of the sheet, once it is there. */
  private reach = 0;

  private constructor(
    /** 632 wide and 690 high, its origin in the middle. */
    private readonly board: Node,
    private readonly sheet: Node,
    private readonly talk: Talk,
  ) {
    talk.arrange(false);
    talk.bubble.active = false;
  }

  static open(): Stage {
    heard.length = 0;
    const canvas = build(scenery);
    director.launch('Film', [canvas]);
    const [board, sheet] = ['Board', 'Sheet'].map((name) => canvas.getChildByName(name)!);
    return new Stage(board!, sheet!, canvas.getComponentInChildren(Talk)!);
  }

  /** Seconds since the film began. */
  get time(): number {
    return frame.time - this.begin;
  }

  /** The bean says it while `act` happens; both are over when it goes on, with what `act` gives. */
  async say<T = void>(words: string, act?: () => T | Promise<T>): Promise<T> {
    const { talk, cues, time } = this;
    const seconds = naturalSeconds(words);
    cues.push({ from: time, to: time + seconds, words });
    talk.bubble.active = true;
    talk.say(words);
    talk.bean.play('talk');
    const acting = act?.();
    await wait(seconds);
    talk.bean.play('idle');
    const result = await acting;
    await wait(BREATH);
    return result as T;
  }

  /** The bean is glad at the end, and everything can be looked at once more. */
  async end(): Promise<void> {
    this.talk.bean.play('joy', { loop: false });
    this.talk.bean.queue('idle');
    await wait(2.5);
  }

  /** Puts something on the board, or below what lies there already. The sheet reaches as far down as things do. */
  put(element: Element, above?: Node): Node {
    const node = this.board.addChild(build(element));
    if (above) node.siblingIndex = above.siblingIndex;
    const lowest = this.board.y + node.y - Math.max(node.height / 2, 50);
    const height = SHEET.top - lowest + MARGIN;
    const isBelow = height > this.reach;
    if (isBelow) {
      this.reach = height;
      tween(this.sheet).to(0.4, { height }, 'sineInOut').start();
    }
    play('appear');
    void grow(node, isBelow ? 0.25 : 0);
    return node;
  }

  /** Writes numbers and signs in a row, so many seconds apart; "?" is a blank. */
  write<const T extends readonly string[]>(texts: T, y: number, apart = 0.1): Promise<Cells<T>> {
    const xs = across(texts);
    const cells = inTurn(texts, apart, (text, i) => {
      const x = xs[i]!;
      if (text === '?') return this.put(<BlankCell x={x} y={y} width={138} height={124} />);
      return this.put(<Cell text={text} x={x} y={y} />);
    });
    return cells as Promise<Cells<T>>;
  }

  /** Fills a blank, and it is right. */
  async solve(blank: Node, text: string): Promise<void> {
    Object.assign(blank.getComponent(Blank)!, { text, verdict: 'right' });
    play('solved');
    await nod(blank);
  }
}
