import { type Node, wait } from '#engine';
import { NumberCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Bar } from './stage/blocks.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, Things } from './stage/coverPieces.tsx';
import { carry, hop, inTurn, leave, nod, shake, upTo } from './stage/moves.ts';
import { Place } from './stage/pieces.tsx';
import type { Film } from './stage/Stage.tsx';
import { play } from './stage/sounds.ts';

/** Above, the number in blocks: a bar is a ten. */
const BLOCKS = 174;
const [LEFT, RIGHT] = [-208, 114];
const SIZE = 0.88;
const cube = { picture: 'Texture/art/cube-blue', scale: SIZE } as const;
const loose = (i: number) => ({ x: RIGHT + ((i % 5) - 2) * 72, y: BLOCKS + 34 - Math.floor(i / 5) * 68 });
/** Ten of them without gaps, two in a row. */
const joined = (i: number) => ({ x: RIGHT + ((i % 2) - 0.5) * 44, y: BLOCKS + (2 - Math.floor(i / 2)) * 44 });
/** Below, the same in digits. */
const DIGITS = -126;
const [TENS, ONES, OUTSIDE] = [-82, 82, 246];

const film: Film = {
  name: '一个十和几个一',
  chapter: 2241,
  cover: (
    <Cover world="numbers" sum="10 + 4 = [14]">
      <Bean does="wave" />
      <Bar x={-70} y={-76} scale={0.95} />
      <Things of="Texture/art/cube-blue" count={4} perRow={2} size={84} x={104} y={-104} />
    </Cover>
  ),

  async play(stage) {
    const digit = (text: string, x: number, y = DIGITS) =>
      stage.put(<NumberCell text={text} size={170} x={x} y={y} />);
    stage.put(<Place name="十位" x={TENS} y={DIGITS + 16} width={156} height={270} />);
    await wait(0.3);
    stage.put(<Place name="个位" x={ONES} y={DIGITS + 16} width={156} height={270} />);
    stage.put(<Place name="几个十" x={LEFT} y={BLOCKS + 22} width={212} height={298} />);
    stage.put(<Place name="几个一" x={RIGHT} y={BLOCKS + 22} width={404} height={298} />);
    await wait(0.4);

    const bar = await stage.say('10个方块，拼成1条。', async () => {
      const cubes = await inTurn(upTo(10), 0.1, (i) => stage.put(<sprite {...cube} {...loose(i)} />));
      await wait(0.3);
      await inTurn(cubes, 0.06, (one, i) => carry(one, joined(i), 0.6));
      play('ten');
      const bar = stage.put(<sprite picture="Texture/art/block-ten" scale={SIZE} x={RIGHT} y={BLOCKS} />);
      await wait(0.4);
      for (const one of cubes) one.destroy();
      return bar;
    });
    const { one, zero } = await stage.say('这是1个十，写成10。', async () => {
      await carry(bar, { x: LEFT, y: bar.y });
      await wait(0.4);
      const one = digit('1', TENS);
      await wait(0.5);
      return { one, zero: digit('0', ONES) };
    });

    const { cubes, four } = await stage.say('又来4个。4写在10后面？', async () => {
      const cubes = await inTurn(upTo(4), 0.15, (i) => stage.put(<sprite {...cube} {...loose(i)} />));
      const four = digit('4', RIGHT, BLOCKS - 62);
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
