import { type Node, wait } from '#engine';
import { Blank } from '#script/question/frame/cells/Blank';
import { NumberCell, SignCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Bar, Cube, fade } from './stage/blocks.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, Tens } from './stage/coverPieces.tsx';
import { inTurn, leave, nod, shake, upTo } from './stage/moves.ts';
import type { Film } from './stage/Stage.tsx';

const SIZE = 0.84;
/** Three tens, a gap, two tens; what belongs to each stands beside it. */
const row = (i: number) => 312 - i * 54 - (i < 3 ? 0 : 14);
const [TENS, BESIDE] = [-56, 236];
/** Heights of the sum, the same in tens, and the way back. */
const [SUM, SAME, BACK] = [-32, -144, -258];

const film: Film = {
  name: '整十数加减',
  chapter: 2531,
  cover: (
    <Cover world="plus" sum="30 + 20 = [50]">
      <Bean does="wave" />
      <Tens count={3} />
      <Tens count={2} line={3} colour="blue" />
    </Cover>
  ),

  async play(stage) {
    const putTen = (i: number) => stage.put(<Bar scale={SIZE} x={TENS} y={row(i)} />);
    await wait(0.4);
    const { tens, sum } = await stage.say('30块，再来20块，一共多少块？', async () => {
      const tens = await inTurn(upTo(3), 0.2, putTen);
      const writing = stage.write(['30', '+', '20', '=', '?'], SUM, 0.65);
      await wait(1);
      tens.push(...(await inTurn([3, 4], 0.2, putTen)));
      return { tens, sum: await writing };
    });
    const [thirty, plus, twenty, equals, answer] = sum;
    const blank = answer.getComponent(Blank)!;

    const cubes = await stage.say('3加2等于5，就是5块？', async () => {
      await nod(thirty);
      await nod(twenty);
      await wait(0.2);
      blank.text = '5';
      await nod(answer);
      return inTurn(upTo(5), 0.25, (i) => stage.put(<Cube scale={SIZE} x={BESIDE} y={row(i)} />));
    });
    await stage.say('不对，5块才这么一点儿！', async () => {
      blank.verdict = 'wrong';
      await shake(answer);
      await wait(0.5);
      await inTurn(cubes, 0.2, (cube) => nod(cube));
    });
    fade(cubes, 0);
    blank.clear();

    await stage.say('3个十，加2个十，是5个十。', async () => {
      const note = async (text: string, { x }: Node, counted: readonly Node[]) => {
        await inTurn(counted, 0.2, (ten) => nod(ten));
        stage.put(<NumberCell text={text} size={54} x={x} y={SAME} />);
        await wait(0.3);
      };
      await note('3个十', thirty, tens.slice(0, 3));
      stage.put(<SignCell text="+" size={60} x={plus.x} y={SAME} />);
      await note('2个十', twenty, tens.slice(3));
      stage.put(<SignCell text="=" size={60} x={equals.x} y={SAME} />);
      await note('5个十', answer, tens);
    });
    const counts = await stage.say('数一数：10，20，30，40，50！', async () => {
      await wait(1);
      const counts = await inTurn(tens, 0.65, (ten, i) => {
        void nod(ten);
        return stage.put(<NumberCell text={`${i + 1}0`} size={56} x={BESIDE} y={ten.y} />);
      });
      await stage.solve(answer, '50');
      return counts;
    });

    const taken = [...tens.slice(3), ...counts.slice(3)];
    await stage.say('50减20：拿走2个十，剩3个十。', async () => {
      const [, , , , rest] = await stage.write(['50', '-', '20', '=', '?'], BACK, 0.35);
      await inTurn(taken, 0.2, leave);
      await inTurn(tens.slice(0, 3), 0.25, (ten) => nod(ten));
      await stage.solve(rest, '30');
    });
    fade(taken, 255);
    await stage.say('加减几十，就是加减几个十。', () => inTurn(tens, 0.35, (ten) => nod(ten)));
    await stage.end();
  },
};

export default film;
