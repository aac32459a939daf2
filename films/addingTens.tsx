import { wait } from '#engine';
import { Bar, Cube } from './stage/blocks.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, lineOf, Ones, Tens } from './stage/coverPieces.tsx';
import { carry, inTurn, leave, nod, upTo } from './stage/moves.ts';
import { Place } from './stage/pieces.tsx';
import type { Film, Stage } from './stage/Stage.tsx';
import { guess } from './stage/twoDigits.tsx';

/** Heights of the blocks; each sum is below its own. */
const [ABOVE, BELOW] = [252, -88];
const SUM = -166;
const scale = 0.4;
const bar = (i: number, y: number) => ({ x: -138, y: y + 35 - i * 28 });
const cube = (i: number, y: number) => {
  const [column, row] = i < 5 ? [i % 3, Math.floor(i / 3)] : [3.5, i - 5];
  return { x: 104 + column * 42, y: y - 74 + row * 42 };
};

/** 35 in blocks, and what is added to it. */
async function write(stage: Stage, added: string, y: number) {
  const bars = await inTurn(upTo(3), 0.1, (i) => stage.put(<Bar {...bar(i, y)} scale={scale} />));
  const cubes = await inTurn(upTo(5), 0.06, (i) => stage.put(<Cube {...cube(i, y)} scale={scale} />));
  const sum = await stage.write(['35', '+', added, '=', '?'], y + SUM, 0.25);
  return { bars, cubes, sum, more: sum[2], answer: sum[4] };
}

const film: Film = {
  name: '加减整十数',
  chapter: 2551,
  cover: (
    <Cover world="plus" sum="35 + 20 = [55]">
      <Bean />
      <Tens count={3} />
      <Tens count={2} line={3} colour="blue" />
      <Ones count={5} perRow={5} gap={12} x={-24} y={lineOf(5)} />
    </Cover>
  ),

  async play(stage) {
    for (const y of [ABOVE, BELOW]) {
      stage.put(<Place name="十位" x={-138} y={y} width={356} height={190} />);
      await wait(0.3);
      stage.put(<Place name="个位" x={182} y={y} width={268} height={190} />);
    }
    await wait(0.4);
    const { few, many } = await stage.say('35加2，35加20，一样吗？', async () => {
      const few = await write(stage, '2', ABOVE);
      const many = await write(stage, '20', BELOW);
      return { few, many };
    });

    await stage.say('2是2个一，放到个位。', async () => {
      await nod(few.more);
      await inTurn([5, 6], 0.6, (i) => {
        const { x, y } = few.more;
        const one = stage.put(<Cube colour="blue" x={x} y={y + 50} scale={scale} />);
        return carry(one, cube(i, ABOVE));
      });
      await stage.solve(few.answer, '37');
    });

    await stage.say('35加20，也是37吗？', async () => {
      await nod(many.more);
      await wait(0.6);
      await guess([many.answer], ['37'], () => inTurn([few.more, many.more], 0.6, (one) => nod(one)));
    });
    const tens = await stage.say('20是2个十，放到十位。', () =>
      inTurn([3, 4], 0.6, async (i) => {
        const { x, y } = many.more;
        const ten = stage.put(<Bar colour="blue" x={x} y={y + 50} scale={scale} />);
        await carry(ten, bar(i, BELOW));
        return ten;
      }),
    );
    await stage.say('5个十，5个一，是55。', async () => {
      await nod(...many.bars, ...tens);
      await wait(0.4);
      await nod(...many.cubes);
      await stage.solve(many.answer, '55');
    });
    await stage.say('55减20，就拿走2个十。', async () => {
      for (const cell of many.sum) cell.destroy();
      const [, , less, , rest] = await stage.write(['55', '-', '20', '=', '?'], BELOW + SUM, 0.25);
      await nod(less);
      await inTurn(tens.reverse(), 0.5, leave);
      await wait(0.4);
      await nod(...many.bars, ...many.cubes);
      await stage.solve(rest, '35');
    });
    await stage.say('加减几十，都在十位上算。', async () => {
      await wait(1.4);
      await nod(...few.bars, ...many.bars);
    });
    await stage.end();
  },
};

export default film;
