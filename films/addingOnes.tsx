import { wait } from '#engine';
import { Bar, Cube, inBar } from './stage/blocks.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, lineOf, Ones, Tens } from './stage/coverPieces.tsx';
import { carry, FAINT, hop, inTurn, nod, upTo } from './stage/moves.ts';
import { Place } from './stage/pieces.tsx';
import type { Film } from './stage/Stage.tsx';
import { play } from './stage/sounds.ts';
import { guess, TwoSteps } from './stage/twoDigits.tsx';

const BLOCKS = 205;
const bar = (i: number) => ({ x: -158, y: BLOCKS + 60 - i * 38 });
/** Among the ones: where a new ten grows, and what comes to it. */
const NEW = { x: 164, y: bar(0).y };
const beside = (i: number) => ({ x: NEW.x + (i - 3) * 41, y: bar(2).y });

const film: Film = {
  name: '两位数加一位数',
  chapter: 2542,
  cover: (
    <Cover world="plus" sum="36 + 7 = [43]">
      <Bean />
      <Tens count={3} />
      <Ones count={6} perRow={6} x={-38} y={lineOf(3)} />
      <Ones count={4} perRow={4} colour="blue" x={122} y={lineOf(3)} />
      <Ones count={3} perRow={3} gap={12} colour="blue" x={-68} y={lineOf(4.2)} />
    </Cover>
  ),

  async play(stage) {
    stage.put(<Place name="十位" x={-158} y={232} width={316} height={230} />);
    await wait(0.3);
    stage.put(<Place name="个位" x={164} y={232} width={304} height={230} />);
    await wait(0.4);

    const { bars, six, seven, sum } = await stage.say('36加7，怎么算？', async () => {
      const bars = await inTurn(upTo(3), 0.15, (i) => stage.put(<Bar {...bar(i)} />));
      const six = await inTurn(upTo(6), 0.08, (i) => stage.put(<Cube {...inBar(NEW, i)} />));
      const writing = stage.write(['36', '+', '7', '=', '?'], 42, 0.55);
      await wait(1.1);
      const seven = await inTurn(upTo(7), 0.08, (i) => stage.put(<Cube colour="blue" {...beside(i)} />));
      return { bars, six, seven, sum: await writing };
    });

    const steps = new TwoSteps(stage, sum);
    await stage.say('36分成30和6。', async () => {
      await wait(0.8);
      await nod(...bars);
      steps.split(30, 'first');
      await nod(...six);
      steps.split(6, 'second');
    });

    const made = steps.join();
    const ten = await stage.say('先算6加7。满10个了！', async () => {
      const form = stage.put(<Bar {...NEW} opacity={FAINT} />, six[0]);
      await wait(1.2);
      await inTurn(seven.slice(3), 0.35, (one, i) => hop(one, inBar(NEW, 6 + i)));
      play('ten');
      const ten = stage.put(<Bar {...NEW} />);
      for (const one of [form, ...six, ...seven.slice(3)]) one.destroy();
      await nod(ten);
      return ten;
    });
    await stage.say('1个十，3个一，是13。', async () => {
      await nod(ten);
      await wait(0.4);
      await nod(...seven.slice(0, 3));
      await stage.solve(made, '13');
    });

    await stage.say('是33吗？忘了这个新的十！', () =>
      guess([sum[4]], ['33'], async () => {
        await nod(ten);
        await nod(ten);
      }),
    );
    await stage.say('30加13，等于43。', async () => {
      await carry(ten, bar(3));
      await steps.finish('30', '43');
    });
    await stage.say('个位满10个，就多1个十。', async () => {
      await wait(1);
      await nod(ten);
    });
    await stage.end();
  },
};

export default film;
