import { tween, wait } from '#engine';
import { BlankCell, NumberCell, SignCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Bowl, places } from './stage/bowlsAndRods.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, BowlOf, Things } from './stage/coverPieces.tsx';
import { inTurn, leave, nod, shake } from './stage/moves.ts';
import { Disc } from './stage/pieces.tsx';
import type { Film } from './stage/Stage.tsx';

const apple = { picture: 'Texture/fruit/apple', width: 74, height: 74 } as const;
const loose = places(5, 5, { x: 0, y: 304 }, { x: 96, y: 0 });
const bowls = places(3, 3, { x: 0, y: 158 }, { x: 214, y: 0 });
/** Heights of the calculation's lines, and where its signs begin. */
const [FIRST, SECOND, THIRD] = [6, -128, -262];
const LEFT = -255;

const film: Film = {
  name: '先乘除，后加减',
  chapter: 2771,
  cover: (
    <Cover world="times" sum="5 + 3 × 4 = [17]">
      <Bean />
      <sprite picture="Texture/art/rule-gold" x={-8} y={88} width={270} height={10} />
      {places(3, 3, { x: 18, y: -126 }, { x: 128, y: 0 }).map((at) => (
        <BowlOf of={apple.picture} count={4} perRow={2} size={52} {...at} width={124} height={134} />
      ))}
      <Things of={apple.picture} count={5} size={62} x={190} y={18} />
    </Cover>
  ),

  async play(stage) {
    const number = (text: string, x: number) =>
      stage.put(<NumberCell text={text} size={96} x={x} y={SECOND} />);
    const sign = (text: string, x: number, y: number) =>
      stage.put(<SignCell text={text} size={96} x={x} y={y} />);

    await wait(0.3);
    const { apples, plates } = await stage.say('5个苹果，还有3盘，每盘4个。', async () => {
      const apples = await inTurn(loose, 0.15, (place) => stage.put(<sprite {...apple} {...place} />));
      await wait(0.8);
      const plates = await inTurn(bowls, 0.5, async (place) => {
        const bowl = stage.put(<Bowl width={204} height={176} {...place} />);
        const four = places(4, 2, { x: place.x, y: place.y + 4 }, { x: 80, y: 76 });
        return [bowl, ...(await inTurn(four, 0.1, (at) => stage.put(<sprite {...apple} {...at} />)))];
      });
      return { apples, plates };
    });
    const [five, plus, three, times, four] = await stage.say('一共几个？5加3乘4。', async () => {
      await nod(...apples, ...plates.flatMap(([, ...four]) => four));
      await wait(0.6);
      return stage.write(['5', '+', '3', '×', '4'], FIRST, 0.3);
    });

    const line = stage.put(
      <sprite picture="Texture/art/rule-gold" width={236} height={10} x={plus.x} y={FIRST - 62} />,
    );
    await stage.say('先算5加3？可没有8盘呀！', async () => {
      await wait(0.8);
      const eight = stage.put(<Disc text="8" x={plus.x} y={SECOND} />);
      const wrong = [eight, sign('×', times.x, SECOND), number('4', four.x)];
      await wait(0.6);
      await inTurn(plates, 0.4, (plate) => nod(...plate));
      await shake(...wrong);
      await Promise.all(wrong.map(leave));
      for (const one of wrong) one.destroy();
    });
    await stage.say('先算盘子里的，3乘4，等于12。', async () => {
      await tween(line).to(0.7, { x: times.x }, 'sineInOut').play();
      await wait(0.6);
      await inTurn(plates, 0.4, (plate) => nod(...plate));
      sign('=', LEFT, SECOND);
      await stage.solve(stage.put(<BlankCell width={150} height={112} x={46} y={SECOND} />), '12');
    });
    await stage.say('再加外面5个，一共17个。', async () => {
      await nod(...apples);
      number('5', five.x);
      sign('+', plus.x, SECOND);
      await wait(1);
      sign('=', LEFT, THIRD);
      await stage.solve(stage.put(<BlankCell width={150} height={112} x={-130} y={THIRD} />), '17');
    });
    await stage.say('记住：先乘除，后加减。', async () => {
      await wait(1);
      await nod(three, times, four);
      await wait(0.4);
      await nod(five, plus);
    });
    await stage.end();
  },
};

export default film;
