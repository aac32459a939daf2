import { type Node, wait } from '#engine';
import { NumberCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Bar, Cube, inBar } from './stage/blocks.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, Ones } from './stage/coverPieces.tsx';
import { carry, hop, inTurn, leave, nod, shake, upTo } from './stage/moves.ts';
import { Place } from './stage/pieces.tsx';
import type { Film } from './stage/Stage.tsx';
import { play } from './stage/sounds.ts';

/** Above, the number in blocks: a ten is a strip, and the ones lie below it. */
const [STRIP, LOOSE] = [254, 108];
const SIZE = 0.8;
const cube = { colour: 'blue', scale: SIZE } as const;
const loose = (i: number) => ({ x: (i - 4.5) * 62, y: LOOSE });
/** Below, the same in digits. */
const DIGITS = -146;
const [TENS, ONES, OUTSIDE] = [-82, 82, 246];

const film: Film = {
  name: '一个十和几个一',
  chapter: 2241,
  cover: (
    <Cover world="numbers" sum="10 + 4 = [14]">
      <Bean does="wave" />
      <Bar x={26} y={24} scale={0.72} />
      <Ones count={4} perRow={4} gap={22} colour="blue" x={-42} y={-64} scale={1.12} />
    </Cover>
  ),

  async play(stage) {
    const digit = (text: string, x: number, y = DIGITS) =>
      stage.put(<NumberCell text={text} size={170} x={x} y={y} />);
    stage.put(<Place name="十位" x={TENS} y={DIGITS + 16} width={156} height={250} />);
    await wait(0.3);
    stage.put(<Place name="个位" x={ONES} y={DIGITS + 16} width={156} height={250} />);
    stage.put(<Place name="几个十" y={STRIP + 22} width={632} height={136} />);
    stage.put(<Place name="几个一" y={LOOSE + 22} width={632} height={136} />);
    await wait(0.4);

    const bar = await stage.say('10个方块，拼成1条。', async () => {
      const cubes = await inTurn(upTo(10), 0.1, (i) => stage.put(<Cube {...cube} {...loose(i)} />));
      await wait(0.3);
      await inTurn(cubes, 0.06, (one, i) => carry(one, inBar({ x: 0, y: LOOSE }, i, 50 * SIZE), 0.6));
      play('ten');
      const bar = stage.put(<Bar scale={SIZE} y={LOOSE} />);
      await wait(0.4);
      for (const one of cubes) one.destroy();
      return bar;
    });
    const { one, zero } = await stage.say('这是1个十，写成10。', async () => {
      await carry(bar, { x: 0, y: STRIP });
      await wait(0.4);
      const one = digit('1', TENS);
      await wait(0.5);
      return { one, zero: digit('0', ONES) };
    });

    const { cubes, four } = await stage.say('又来4个。4写在10后面？', async () => {
      const cubes = await inTurn(upTo(4), 0.15, (i) => stage.put(<Cube {...cube} {...loose(i)} />));
      const four = digit('4', OUTSIDE, LOOSE);
      await wait(0.4);
      await carry(four, { x: OUTSIDE, y: DIGITS });
      return { cubes, four };
    });
    await stage.say('咦，4站到外面去了！', async () => {
      await wait(0.6);
      await shake(four);
    });
    await stage.say('现在有4个一，把0换成4。', async () => {
      await nod(...cubes);
      await wait(0.5);
      await leave(zero);
      zero.destroy();
      await carry(four, { x: ONES, y: DIGITS });
    });
    await stage.say('1个十，4个一，就是14。', () =>
      inTurn([[bar], cubes, [one, four]], 1.2, (things) => nod(...things)),
    );
    const swap = (left: Node, right: Node) =>
      Promise.all([hop(left, { x: ONES, y: DIGITS }, -65), hop(right, { x: TENS, y: DIGITS }, 75)]);
    await stage.say('写成41？可是只有1个十！', async () => {
      await swap(one, four);
      await wait(1.2);
      await nod(bar);
      await shake(four, one);
      await swap(four, one);
    });
    await stage.say('左边写几个十，右边写几个一。', () =>
      inTurn([[bar], [one], cubes, [four]], 0.9, (things) => nod(...things)),
    );
    await stage.end();
  },
};

export default film;
