import { wait } from '#engine';
import { Blank } from '#script/question/frame/cells/Blank';
import { BlankCell, NumberCell, SignCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Field } from '../assets/resources/Prefabs/pieces/question/counting.tsx';
import { Bowl, places } from './stage/bowlsAndRods.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, BowlOf, Things } from './stage/coverPieces.tsx';
import { carry, FAINT, hop, inTurn, nod, shake } from './stage/moves.ts';
import type { Film } from './stage/Stage.tsx';

const apple = { picture: 'Texture/fruit/apple', width: 70, height: 70 } as const;
const heap = places(14, 7, { x: 0, y: 260 }, { x: 86, y: 80 });
const bowls = places(4, 2, { x: 0, y: 46 }, { x: 322, y: 120 });
const inBowl = (nth: number) => places(4, 4, bowls[nth]!, { x: 70, y: 0 });
/** Heights of the division, and of what is compared below it. */
const [SUM, SIZES] = [-148, -280];

const film: Film = {
  name: '有余数的除法',
  chapter: 2811,
  cover: (
    <Cover world="divide" sum="14 ÷ 4 = [3] … [2]">
      <Bean does="wave" />
      {places(3, 3, { x: 18, y: -126 }, { x: 128, y: 0 }).map((at) => (
        <BowlOf of={apple.picture} count={4} perRow={2} size={52} {...at} width={124} height={134} />
      ))}
      <Things of={apple.picture} count={2} size={62} x={270} y={18} />
    </Cover>
  ),

  async play(stage) {
    const number = (text: string, x: number) => stage.put(<NumberCell text={text} size={92} x={x} y={SUM} />);
    const sign = (text: string, x: number, y = SUM) =>
      stage.put(<SignCell text={text} size={80} x={x} y={y} />);
    const blank = (text: string, x: number) =>
      stage.put(<BlankCell text={text} width={104} height={112} x={x} y={SUM} />);

    stage.put(<Field width={632} height={170} y={260} />);
    await wait(0.6);
    const apples = await stage.say('14个苹果，每盘放4个。', async () => {
      const apples = await inTurn(heap, 0.08, (place) => stage.put(<sprite {...apple} {...place} />));
      await wait(0.4);
      await nod(...apples.slice(0, 4));
      return apples;
    });
    for (const place of heap) stage.put(<sprite {...apple} {...place} opacity={FAINT} />, apples[0]);
    const fill = async (nth: number) => {
      stage.put(<Bowl width={310} height={108} {...bowls[nth]!} />, apples[0]);
      await wait(0.3);
      const four = apples.slice(nth * 4, nth * 4 + 4);
      await inTurn(four, 0.15, (one, i) => hop(one, inBowl(nth)[i]!));
    };
    const [all, four] = await stage.say('放好1盘，又放好1盘。', async () => {
      await fill(0);
      await fill(1);
      const all = number('14', -250);
      await wait(0.3);
      sign('÷', -166);
      await wait(0.3);
      return [all, number('4', -100)] as const;
    });

    const { times, rest } = await stage.say('还剩6个，分完了吗？', async () => {
      sign('=', -32);
      const times = blank('2', 56);
      await nod(...apples.slice(8));
      stage.put(<NumberCell text="……" size={52} x={158} y={SUM} />);
      return { times, rest: blank('6', 260) };
    });
    await stage.say('6比4大，还能再放1盘！', async () => {
      await inTurn([rest, four], 0.5, (one) => nod(one));
      rest.getComponent(Blank)!.verdict = 'wrong';
      await shake(rest);
      await fill(2);
      rest.getComponent(Blank)!.clear();
      await stage.solve(times, '3');
    });
    const free = await stage.say('剩下2个，不够1盘了。', async () => {
      await inTurn(apples.slice(12), 0.3, (one, i) => hop(one, inBowl(3)[i]!));
      const free = await inTurn(inBowl(3).slice(2), 0.2, (place) =>
        stage.put(<sprite picture="Texture/art/ghost" {...place} />),
      );
      await wait(0.7);
      await stage.solve(rest, '2');
      return free;
    });
    await stage.say('14除以4，等于3，余2。', () => inTurn([all, four, times, rest], 0.95, (one) => nod(one)));
    await stage.say('余数2，比除数4小。', async () => {
      stage.put(<sprite picture="Texture/art/strip" width={330} height={104} y={SIZES} />);
      await wait(0.4);
      await carry(number('2', rest.x), { x: -95, y: SIZES });
      sign('<', 0, SIZES);
      await wait(0.4);
      await carry(number('4', four.x), { x: 95, y: SIZES });
    });
    await stage.say('剩下的不够1盘，才算分完。', async () => {
      await nod(...apples.slice(12));
      await wait(0.3);
      await nod(...free);
    });
    await stage.end();
  },
};

export default film;
