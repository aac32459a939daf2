import { wait } from '#engine';
import { Blank } from '#script/question/frame/cells/Blank';
import { BlankCell, NumberCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Bracket, Meaning, ONES, Strips, TENS } from './stage/columns.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, BowlOf, Things, Written } from './stage/coverPieces.tsx';
import { carry, hop, inTurn, nod, shake, upTo } from './stage/moves.ts';
import type { Film } from './stage/Stage.tsx';

const APPLES = 244;
const apple = { picture: 'Texture/fruit/apple', width: 66, height: 66 } as const;
const rowOf = (i: number) => APPLES + (i % 2 ? -38 : 38);
const loose = (i: number) => ({ x: (Math.floor(i / 2) - 3) * 84, y: rowOf(i) });
const plate = (i: number) => ({ x: -236 + i * 174, y: APPLES });
const onPlate = (i: number) => ({ x: plate(Math.floor(i / 4)).x + (i % 4 < 2 ? -36 : 36), y: rowOf(i) });
/** Heights of the rows of the calculation. */
const ROWS = { quotient: 78, dividend: -30, product: -130, line: -182, rest: -236 };

const film: Film = {
  name: '除法竖式',
  chapter: 2821,
  cover: (
    <Cover world="divide">
      <Bean does="talk" />
      <Written lines={['  3', '414', ' 12', '  2']} found={[0, 3]}>
        <Bracket x={-37} y={44} scale={0.8} />
      </Written>
      {[166, 108, 50].map((y) => (
        <BowlOf of={apple.picture} count={4} size={34} x={274} y={y} width={176} height={54} />
      ))}
      <Things of={apple.picture} count={2} size={34} x={274} y={-4} />
    </Cover>
  ),

  async play(stage) {
    const digit = (text: string, x: number) =>
      stage.put(<NumberCell text={text} size={88} x={x} y={ROWS.dividend} />);
    const ask = (x: number, y: number, focused = true) =>
      stage.put(<BlankCell width={88} height={84} x={x} y={y} focused={focused} />);
    const tell = (text: string, y: number, x = 190) => stage.put(<Meaning text={text} x={x} y={y} />);
    await wait(0.6);
    const apples = await stage.say('一共14个苹果。', async () => {
      const apples = await inTurn(upTo(14), 0.08, (i) => stage.put(<sprite {...apple} {...loose(i)} />));
      stage.put(<Strips height={316} y={-134} />);
      await wait(0.5);
      digit('1', TENS);
      digit('4', ONES);
      tell('一共', ROWS.dividend);
      return apples;
    });
    const fill = async (i: number) => {
      stage.put(<sprite picture="Texture/art/bowl" width={160} height={172} {...plate(i)} />, apples[4 * i]);
      await wait(0.3);
      await inTurn(apples.slice(4 * i, 4 * i + 4), 0.15, (one, nth) => hop(one, onPlate(4 * i + nth), 30));
    };
    const nodPlate = (i: number) => nod(...apples.slice(4 * i, 4 * i + 4));
    await stage.say('每盘放4个。', async () => {
      await fill(0);
      stage.put(<Bracket y={ROWS.dividend} />);
      digit('4', -174);
      tell('每盘', ROWS.dividend, -258);
    });
    const quotient = await stage.say('可以放3盘，3写在上面。', async () => {
      const quotient = ask(ONES, ROWS.quotient);
      await fill(1);
      await fill(2);
      await stage.solve(quotient, '3');
      tell('几盘', ROWS.quotient);
      return quotient;
    });
    await stage.say('3盘，每盘4个，放了12个。', async () => {
      const product = [TENS, ONES].map((x) => ask(x, ROWS.product, x === TENS));
      await inTurn(upTo(3), 0.6, nodPlate);
      await inTurn(product, 0.3, (one, i) => stage.solve(one, '12'[i]!));
      tell('放了', ROWS.product);
    });

    const rest = await stage.say('14减12，剩2个，写在哪？', async () => {
      stage.put(<sprite picture="Texture/art/rule-soft" width={216} height={8} y={ROWS.line} />);
      await nod(...apples.slice(12));
      const rest = ask(252, APPLES);
      rest.getComponent(Blank)!.text = '2';
      await wait(0.3);
      await carry(rest, { x: TENS, y: ROWS.rest });
      rest.getComponent(Blank)!.verdict = 'wrong';
      await shake(rest);
      return rest;
    });
    await stage.say('2个一，写在个位下面。', async () => {
      rest.getComponent(Blank)!.verdict = null;
      await carry(rest, { x: ONES, y: ROWS.rest });
      await stage.solve(rest, '2');
      tell('剩下', ROWS.rest);
    });
    await stage.say('上面写几盘，最下面写剩几个。', async () => {
      void nod(quotient);
      await inTurn(upTo(3), 0.5, nodPlate);
      await nod(rest, ...apples.slice(12));
    });
    await stage.end();
  },
};

export default film;
