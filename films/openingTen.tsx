import { wait } from '#engine';
import { Field } from '../assets/resources/Prefabs/pieces/question/counting.tsx';
import { Bar, Cube, inBar } from './stage/blocks.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, GONE, lineOf, Ones, Tens } from './stage/coverPieces.tsx';
import { carry, FAINT, hop, inTurn, nod, shake, upTo } from './stage/moves.ts';
import { Place, renumber } from './stage/pieces.tsx';
import type { Film } from './stage/Stage.tsx';
import { play } from './stage/sounds.ts';
import { guess, TwoSteps } from './stage/twoDigits.tsx';

const BLOCKS = 205;
const FOOT = BLOCKS - 57;
const bar = (i: number) => ({ x: -166, y: BLOCKS + 60 - i * 38 });
/** Ones, from below; those of the opened ten lie on the three others. */
const one = (i: number) => ({ x: 20 + (i % 4) * 40, y: FOOT + Math.floor(i / 4) * 40 });
/** Where those go that are taken away. */
const taken = (i: number) => ({ x: 225 + (i % 2) * 42, y: FOOT + 1 + Math.floor(i / 2) * 39 });

const film: Film = {
  name: '两位数减一位数',
  chapter: 2543,
  cover: (
    <Cover world="minus" sum="43 - 7 = [36]">
      <Bean does="wave" />
      <Tens count={3} />
      <Ones count={6} perRow={6} gap={12} x={-2} y={lineOf(3.2)} />
      <Ones count={7} perRow={4} gap={8} x={288} y={14} opacity={GONE} />
    </Cover>
  ),

  async play(stage) {
    stage.put(<Place name="十位" x={-166} y={232} width={300} height={230} />);
    await wait(0.3);
    stage.put(<Place name="个位" x={80} y={232} width={176} height={230} />);
    stage.put(<Field x={246} y={232} width={140} height={230} />);
    stage.put(<label text="拿走" size={34} color="#7ba05b" x={246} y={320} />);
    await wait(0.4);

    const { bars, three, places, sum } = await stage.say('43减7，怎么算？', async () => {
      const bars = await inTurn(upTo(4), 0.12, (i) => stage.put(<Bar {...bar(i)} />));
      const three = await inTurn(upTo(3), 0.12, (i) => stage.put(<Cube {...one(i)} />));
      const writing = stage.write(['43', '-', '7', '=', '?'], 42, 0.55);
      await wait(1.1);
      const slot = { picture: 'Texture/art/slot', scale: 0.56 } as const;
      const places = await inTurn(upTo(7), 0.08, (i) => stage.put(<sprite {...slot} {...taken(i)} />));
      return { bars, three, places, sum: await writing };
    });

    const steps = new TwoSteps(stage, sum);
    const [tens, ones] = await stage.say('43分成40和3。', async () => {
      await wait(0.6);
      await nod(...bars);
      const tens = steps.split(40, 'first');
      await nod(...three);
      return [tens, steps.split(3, 'second')] as const;
    });

    const made = steps.join();
    await stage.say('只有3个，不够拿走7个。', async () => {
      await wait(0.5);
      await nod(...three);
      await wait(0.8);
      await nod(...places);
      await shake(...three);
    });
    const [all, , , , answer] = sum;
    await stage.say('7减3得4，是44吗？越减越多！', async () => {
      await wait(0.9);
      await guess([made, answer], ['4', '44'], () => inTurn([all, answer], 0.6, (one) => nod(one)));
    });

    const ten = bars.pop()!;
    const cubes = await stage.say('打开1个十，个位就有13个。', async () => {
      await nod(ten);
      await wait(0.5);
      const cubes = upTo(10).map((i) => stage.put(<Cube {...inBar(ten, i)} />));
      ten.destroy();
      play('ten');
      await inTurn(cubes, 0.05, (cube, i) => carry(cube, one(4 + i), 0.7));
      await renumber(tens, 30);
      await nod(...cubes, ...three);
      await renumber(ones, 13);
      return cubes;
    });

    await stage.say('13减7，等于6。', async () => {
      await wait(0.5);
      await inTurn([...three, ...cubes.splice(6)], 0.3, async (cube, i) => {
        await hop(cube, taken(i));
        cube.opacity = 2 * FAINT;
      });
      await nod(...cubes);
      await stage.solve(made, '6');
    });
    await stage.say('30加6，等于36。', () => steps.finish('30', '36'));
    await stage.say('不够减，就打开1个十。', () => inTurn([tens, ones], 0.9, (one) => nod(one)));
    await stage.end();
  },
};

export default film;
