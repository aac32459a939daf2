import { type Node, tween, wait } from '#engine';
import { Blank } from '#script/question/frame/cells/Blank';
import { BlankCell, INK } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { RODS } from '../assets/resources/Prefabs/pieces/question/countingFrame.tsx';
import { ThreeRods } from './stage/bowlsAndRods.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean } from './stage/coverPieces.tsx';
import { hop, inTurn, nod, shake, upTo } from './stage/moves.ts';
import type { Film } from './stage/Stage.tsx';

const SCALE = 0.75;
/** Heights of what is read, the frame, what is written, and what was written before. */
const [WORDS, FRAME, DIGITS, BEFORE] = [318, 64, -198, -294];
const [HUNDREDS, TENS, ONES] = [-RODS.apart * SCALE, 0, RODS.apart * SCALE];
const bead = (rod: number, i: number) => ({ x: rod, y: FRAME + (RODS.floor + i * 46) * SCALE });

const film: Film = {
  name: '数里有0怎么写',
  chapter: 2841,
  cover: (
    <Cover world="numbers" sum="5 [0] 7">
      <Bean />
      <node scale={0.48} x={20} y={-70}>
        <ThreeRods />
        {[5, 0, 7].map((count, rod) =>
          upTo(count).map((i) => (
            <sprite picture="Texture/art/bead-red" x={(rod - 1) * RODS.apart} y={RODS.floor + i * 46} />
          )),
        )}
      </node>
    </Cover>
  ),

  async play(stage) {
    const word = (text: string, x: number) =>
      stage.put(<label text={text} size={60} color={INK.given} x={x} y={WORDS} />);
    const blanks = () =>
      [HUNDREDS, TENS, ONES].map((x) =>
        stage.put(<BlankCell width={96} height={84} x={x} y={DIGITS} focused={false} />),
      ) as [Node, Node, Node];
    /** First it is asked for. */
    const fill = async (blank: Node, digit: string) => {
      blank.getComponent(Blank)!.focused = true;
      await wait(0.8);
      await stage.solve(blank, digit);
    };
    const count = async (rod: number, number: number, blank: Node) => {
      const beads = await inTurn(upTo(number), 0.1, (i) =>
        stage.put(<sprite picture="Texture/art/bead-red" scale={SCALE} {...bead(rod, i)} />),
      );
      await fill(blank, `${number}`);
      return beads;
    };
    stage.put(<ThreeRods scale={SCALE} y={FRAME} />);
    const first = blanks();
    await wait(0.6);

    const [, zero, seven] = await stage.say('五百零七，怎么写？', () =>
      inTurn(['五百', '零', '七'], 0.4, (text, i) => word(text, [HUNDREDS, TENS, ONES][i]!)),
    );
    await stage.say('5个百，写5。', () => count(HUNDREDS, 5, first[0]));
    const ones = await stage.say('7个一，写7。', () => count(ONES, 7, first[2]));
    await stage.say('中间不写？那就成57了！', async () => {
      first[1].active = false;
      await wait(0.6);
      await tween(first[0]).to(0.7, { x: TENS }, 'sineInOut').play();
      await wait(0.5);
      await shake(first[0], first[2]);
      await tween(first[0]).to(0.7, { x: HUNDREDS }, 'sineInOut').play();
      first[1].active = true;
    });
    await stage.say('十位1颗也没有，写0。', async () => {
      await nod(zero!);
      await wait(0.4);
      await fill(first[1], '0');
    });

    const second = await stage.say('五百七十呢？7颗在十位。', async () => {
      stage.put(
        <sprite picture="Texture/art/strip" width={632} height={102} y={BEFORE}>
          <label text={'五百\n零七'} size={44} lineHeight={46} color={INK.given} x={-258} />
        </sprite>,
        first[0],
      );
      await wait(0.3);
      await Promise.all(first.map((one) => tween(one).to(0.6, { y: BEFORE }, 'sineInOut').play()));
      for (const one of [zero, seven]) one!.destroy();
      word('七十', TENS);
      const second = blanks();
      await wait(0.6);
      await inTurn(ones.reverse(), 0.12, (one, i) => hop(one, bead(TENS, i)));
      await stage.solve(second[0], '5');
      await stage.solve(second[1], '7');
      return second;
    });
    await stage.say('个位1颗也没有，也写0。', async () => {
      await wait(0.8);
      await fill(second[2], '0');
    });
    await stage.say('哪一位没有，就写0。', () => inTurn([first[1], second[2]], 0.8, (one) => nod(one)));
    await stage.end();
  },
};

export default film;
