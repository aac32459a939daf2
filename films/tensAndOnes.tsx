import { type Node, tween, wait } from '#engine';
import { NumberCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { fade } from './stage/blocks.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, lineOf, Ones, Tens } from './stage/coverPieces.tsx';
import { FAINT, hop, inTurn, nod, upTo } from './stage/moves.ts';
import { Place } from './stage/pieces.tsx';
import type { Film } from './stage/Stage.tsx';

/** From the middle of a number: its tens and ones, and their digits, which stand a little closer. */
const [TENS, ONES, LEFT, RIGHT] = [-49, 97, -34, 93];
/** Of the two numbers, once they stand beside each other. */
const ASIDE = 173;
const DIGITS = -198;
const SIZE = 0.54;
/** Tens stand beside each other, and ones lie on each other, on the same ground. */
const GROUND = -112;
const tenAt = (i: number, count: number) => ({
  x: TENS + (i - (count - 1) / 2) * 37,
  y: GROUND + 5 * SIZE * 50,
});
const oneAt = (i: number) => GROUND + SIZE * 25 + i * 40;

const film: Film = {
  name: '几个十和几个一',
  chapter: 2512,
  cover: (
    <Cover world="numbers" sum="30 + 5 = [35]">
      <Bean />
      <Tens count={3} />
      <Ones count={5} perRow={5} gap={12} x={-24} y={lineOf(3.2)} />
    </Cover>
  ),

  async play(stage) {
    const lay = (x: number) =>
      inTurn([TENS, ONES], 0.3, (place) => {
        const [name, width] = place === TENS ? ['十位', 188] : ['个位', 92];
        return stage.put(<Place name={name} x={x + place} width={width} y={35} height={620} />);
      });
    const digit = (text: string, x: number) =>
      stage.put(<NumberCell text={text} size={150} x={x} y={DIGITS} />);
    const putTens = (count: number, x: number) =>
      inTurn(upTo(count), 0.35, (i) => {
        const { x: aside, y } = tenAt(i, count);
        return stage.put(<sprite picture="Texture/art/block-ten" scale={SIZE} x={x + aside} y={y} />);
      });
    const putOnes = (count: number, x: number) =>
      inTurn(upTo(count), 0.25, (i) =>
        stage.put(<sprite picture="Texture/art/cube-gold" scale={SIZE} x={x + ONES} y={oneAt(i)} />),
      );

    const strips = await lay(0);
    await wait(0.4);
    const first = await stage.say('3个十，5个一，是35。', async () => {
      const bars = await putTens(3, 0);
      const three = digit('3', LEFT);
      await wait(0.5);
      const cubes = await putOnes(5, 0);
      return { tens: [three, ...bars], ones: [digit('5', RIGHT), ...cubes] };
    });

    for (const node of [...strips, ...first.tens, ...first.ones])
      tween(node).by(0.6, { x: -ASIDE }, 'sineInOut').start();
    await wait(0.7);
    await lay(ASIDE);
    const { five, three } = await stage.say('3和5换个位置，还是35吗？', async () => {
      const copy = async (text: string, from: Node, x: number) => {
        const one = digit(text, from.x);
        await wait(0.5);
        await hop(one, { x: ASIDE + x, y: DIGITS }, 130);
        return one;
      };
      const three = await copy('3', first.tens[0]!, RIGHT);
      const five = await copy('5', first.ones[0]!, LEFT);
      await wait(0.4);
      await nod(five, three);
      return { five, three };
    });
    const second = await stage.say('现在是5个十，3个一。', async () => {
      await nod(five);
      const bars = await putTens(5, ASIDE);
      await nod(three);
      return { tens: [five, ...bars], ones: [three, ...(await putOnes(3, ASIDE))] };
    });
    await stage.say('不是35，是53！', () => inTurn([five, three], 0.6, (one) => nod(one)));

    const fives = [...first.ones, ...second.tens];
    await stage.say('这个3是30块，那个3只有3块。', async () => {
      fade(fives, FAINT);
      await wait(0.3);
      await inTurn(first.tens, 0.3, (one) => nod(one));
      await wait(0.4);
      await inTurn(second.ones, 0.3, (one) => nod(one));
    });
    fade(fives, 255);
    await stage.say('十位上是几个十，个位上是几个一。', async () => {
      for (const place of ['ones', 'tens'] as const) {
        const others = [...first[place], ...second[place]];
        fade(others, FAINT);
        await wait(2.2);
        fade(others, 255);
      }
    });
    await stage.end();
  },
};

export default film;
