import { tween, wait } from '#engine';
import { BlankCell, NumberCell, SignCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Line } from '../assets/resources/Prefabs/pieces/question/circles.tsx';
import { Field } from '../assets/resources/Prefabs/pieces/question/counting.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, BowlOf } from './stage/coverPieces.tsx';
import { carry, FAINT, hop, inTurn, nod, upTo } from './stage/moves.ts';
import type { Film } from './stage/Stage.tsx';

/** Heights of the pigs, of the equation, and of what is written down below it. */
const [FIELDS, SUM, STEP] = [230, 28, -190];
const pig = { picture: 'Texture/animals/pig', width: 76, height: 76 } as const;
/** Five in a row, in the large field. */
const together = (i: number) => ({ x: -114 + ((i % 5) - 2) * 79, y: FIELDS + (i < 5 ? 50 : -50) });
/** Where the last three come from: two from the middle field, one from the right. */
const apart = [
  { x: 150, y: FIELDS + 50 },
  { x: 150, y: FIELDS - 50 },
  { x: 264, y: FIELDS },
];

const film: Film = {
  name: '连加计算',
  chapter: 2231,
  cover: (
    <Cover world="plus" sum="5 + 2 + 1 = [8]">
      <Bean />
      <BowlOf of={pig.picture} count={5} perRow={3} size={72} x={-48} y={-92} width={256} height={190} />
      <BowlOf of={pig.picture} count={2} perRow={1} size={72} x={142} y={-92} width={108} height={190} />
      <BowlOf of={pig.picture} count={1} size={72} x={282} y={14} width={108} height={98} />
    </Cover>
  ),

  async play(stage) {
    stage.put(<Field x={-114} y={FIELDS} width={404} height={222} />);
    await wait(0.3);
    for (const x of [150, 264]) stage.put(<Field x={x} y={FIELDS} width={104} height={222} />);
    await wait(0.4);
    const { five, others, sum } = await stage.say('5只小猪，又来2只，再来1只，一共几只？', async () => {
      const five = await inTurn(upTo(5), 0.12, (i) => stage.put(<sprite {...pig} {...together(i)} />));
      const writing = stage.write(['5', '+', '2', '+', '1', '=', '?'], SUM, 0.62);
      await wait(0.7);
      const others = await inTurn(apart, 0.62, (place) => stage.put(<sprite {...pig} {...place} />));
      return { five, others, sum: await writing };
    });
    for (const place of apart) stage.put(<sprite {...pig} {...place} opacity={FAINT} />, five[0]);

    const [first, , second, , third, , answer] = sum;
    const x = (first.x + second.x) / 2;
    const seven = await stage.say('先算前两个，5加2等于7。', async () => {
      await nod(first, second);
      for (const from of [first.x, second.x])
        stage.put(<Line kind="gold" from={[from, SUM - 58]} to={[x, STEP + 74]} />);
      await wait(0.6);
      await inTurn(others.slice(0, 2), 0.4, (one, i) => hop(one, together(5 + i)));
      return stage.put(<NumberCell text="7" size={96} x={x} y={STEP} />);
    });
    const note = await stage.say('再加1……咦，刚才是几？', async () => {
      await nod(third);
      await tween(seven)
        .to(1.5, { x: x + 240, y: STEP + 30, opacity: 0 }, 'sineIn')
        .play();
      return stage.put(<BlankCell width={132} height={124} x={x} y={STEP} />);
    });
    await stage.say('是7！写下来就不会忘。', async () => {
      await inTurn([...five, ...others.slice(0, 2)], 0.1, (one) => nod(one));
      await stage.solve(note, '7');
    });

    await stage.say('7再加1，等于8。', async () => {
      await nod(note);
      stage.put(<SignCell text="+" size={96} x={(x + third.x) / 2 + 18} y={STEP} />);
      const one = stage.put(<NumberCell text="1" size={96} x={third.x} y={SUM} />);
      await carry(one, { x: third.x, y: STEP });
      await hop(others[2]!, together(7));
      await stage.solve(answer, '8');
    });
    await stage.say('算一步，写一步，不会错。', () => inTurn([note, answer], 1.2, (one) => nod(one)));
    await stage.end();
  },
};

export default film;
