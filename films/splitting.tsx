import { wait } from '#engine';
import { Blank } from '#script/question/frame/cells/Blank';
import { BlankCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Line } from '../assets/resources/Prefabs/pieces/question/circles.tsx';
import { BondFields } from '../assets/resources/Prefabs/pieces/question/counting.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, BowlOf } from './stage/coverPieces.tsx';
import { FAINT, hop, inTurn, nod, upTo } from './stage/moves.ts';
import { Circle } from './stage/pieces.tsx';
import type { Film } from './stage/Stage.tsx';
import { play } from './stage/sounds.ts';

const FIELDS = 132;
const chick = { picture: 'Texture/animals/chick', width: 84, height: 84 } as const;
const whole = (i: number) => ({ x: (i - 3) * 86, y: FIELDS + 138 });
/** With so many on the left. Both fields fill from outside, so that only those move who change sides. */
const inField = (i: number, left: number) => {
  const nth = i < left ? i : 6 - i;
  const x = 164 - ((nth % 3) - 1) * 92;
  return { x: i < left ? -x : x, y: FIELDS - 98 + (nth < 3 ? 50 : -50) };
};

const film: Film = {
  name: '数的分与合',
  chapter: 2031,
  cover: (
    <Cover world="numbers">
      <Bean does="talk" />
      <Line from={[18, 140]} to={[-80, 20]} />
      <Line from={[18, 140]} to={[116, 20]} />
      <Circle text="7" x={18} y={146} />
      <Circle text="3" x={-80} y={20} />
      <Circle text="4" x={116} y={20} />
      <BowlOf of={chick.picture} count={3} perRow={2} size={68} x={-80} y={-126} width={172} height={150} />
      <BowlOf of={chick.picture} count={4} perRow={2} size={68} x={116} y={-126} width={172} height={150} />
    </Cover>
  ),

  async play(stage) {
    stage.put(<sprite picture="Texture/art/strip-white" width={632} height={234} y={-220} />);
    await wait(0.3);
    stage.put(<BondFields y={FIELDS} />);
    /** For each way to split, in order. */
    const pairs = upTo(6).map((i) => {
      const [x, y] = [((i % 3) - 1) * 206, i < 3 ? -165 : -275];
      stage.put(<sprite picture="Texture/art/strip" width={196} height={100} x={x} y={y} />);
      return [x - 46, x + 46].map((x) =>
        stage.put(<BlankCell isRound focused={false} width={84} height={84} x={x} y={y} />),
      );
    });
    await wait(0.4);
    const { chicks, seven } = await stage.say('7只小鸡分两队，有几种分法？', async () => {
      const chicks = await inTurn(upTo(7), 0.15, (i) => stage.put(<sprite {...chick} {...whole(i)} />));
      const seven = stage.put(<Circle text="7" scale={0.7} y={FIELDS + 40} />);
      await wait(0.6);
      await inTurn(pairs, 0.2, (pair) => nod(...pair));
      return { chicks, seven };
    });
    for (const i of upTo(7)) stage.put(<sprite {...chick} {...whole(i)} opacity={FAINT} />, chicks[0]);

    const change = (nth: number, to: Partial<Blank>) => {
      for (const blank of pairs[nth]!) Object.assign(blank.getComponent(Blank)!, to);
      return nod(...pairs[nth]!);
    };
    /** So many go to the left, and it is written down. */
    const split = async (left: number) => {
      const moving = chicks.filter((one, i) => one.x !== inField(i, left).x);
      await inTurn(moving, 0.12, (one) => hop(one, inField(chicks.indexOf(one), left)));
      await inTurn(pairs[left - 1]!, 0.4, (blank, i) => {
        blank.getComponent(Blank)!.text = `${i ? 7 - left : left}`;
        return nod(blank);
      });
    };
    await stage.say('随便分一分，3和4。', () => split(3));
    await stage.say('再分一次，6和1。', () => split(6));
    const missing = [0, 1, 3, 4];
    await stage.say('哎呀，漏了好几种！', () =>
      inTurn(missing, 0.4, (nth) => change(nth, { focused: true })),
    );

    for (const nth of missing) void change(nth, { focused: false });
    await stage.say('从1开始，1和6。', () => split(1));
    await stage.say('再过来1只，2和5。', () => split(2));
    await stage.say('3和4有了。接着，4和3。', async () => {
      await split(3);
      await split(4);
    });
    await stage.say('5和2，最后是6和1。', async () => {
      await split(5);
      await split(6);
    });
    await stage.say('合起来，都是7。', async () => {
      await inTurn(chicks, 0.15, (one) => nod(one));
      await nod(seven);
    });
    await stage.say('按顺序分，一种也不漏。', async () => {
      await inTurn(upTo(6), 0.4, (nth) => change(nth, { verdict: 'right' }));
      play('solved');
    });
    await stage.end();
  },
};

export default film;
