import { tween, wait } from '#engine';
import { NumberCell, SignCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Line } from '../assets/resources/Prefabs/pieces/question/circles.tsx';
import { GoldPlate } from '../assets/resources/Prefabs/pieces/question/tens.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, TenBox, Things } from './stage/coverPieces.tsx';
import { hop, inTurn, leave, nod, shake, upTo } from './stage/moves.ts';
import type { Film } from './stage/Stage.tsx';
import { boxOfTen, gild, rise, slot } from './stage/tens.tsx';

const THINGS = 262;
const box = boxOfTen(120, THINGS);
/** Beside the box; the last place is free for one more. */
const loose = upTo(4).map((i) => ({ x: i < 2 ? -260 : -186, y: THINGS + (0.5 - (i % 2)) * 74 }));
const apple = { picture: 'Texture/fruit/apple', width: 62, height: 62 } as const;
/** Heights of the equation, the ten, and what is added in the end. */
const [SUM, TEN, REST] = [78, -90, -255];

const film: Film = {
  name: '破十法',
  chapter: 2441,
  cover: (
    <Cover world="minus" sum="13 - 9 = [4]">
      <Bean does="wave" />
      <TenBox apples={10} gone={9} />
      <Things of={apple.picture} count={3} size={62} x={240} y={20} />
    </Cover>
  ),

  async play(stage) {
    const slots = box.map((place) => stage.put(<sprite {...slot} {...place} />));
    const putApple = (place: object) => stage.put(<sprite {...apple} {...place} />);
    await wait(0.6);
    const { inside, outside, equation } = await stage.say('13个苹果，拿走9个，还剩几个？', async () => {
      const inside = await inTurn(box, 0.07, putApple);
      const outside = await inTurn(loose.slice(0, 3), 0.12, putApple);
      const equation = await stage.write(['13', '-', '9', '=', '?'], SUM, 0.5);
      return { inside, outside, equation };
    });

    const [thirteen, minus, nine, , answer] = equation;
    const [x, left, middle] = [thirteen.x, thirteen.x - 50, thirteen.x + 205];
    const { three, ten } = await stage.say('13可以分成3和10。', async () => {
      await wait(0.5);
      await nod(...outside);
      stage.put(<Line from={[x - 14, SUM - 50]} to={[left + 4, REST + 50]} />);
      const three = stage.put(<NumberCell text="3" size={96} x={left} y={REST} />);
      await wait(0.4);
      await inTurn(slots, 0.03, gild);
      stage.put(<Line from={[x + 14, SUM - 50]} to={[x + 105, TEN]} />);
      return { three, ten: stage.put(<GoldPlate text="10" x={x + 105} y={TEN} />) };
    });

    await stage.say('只有3个，不够拿9个！', async () => {
      await wait(0.3);
      await nod(three, ...outside);
      await wait(0.6);
      await nod(nine);
      await shake(three, ...outside);
    });
    await stage.say('9减3？不行，9是要拿走的！', async () => {
      const wrong = await inTurn(['9', '-', '3'], 0.2, (text, i) => {
        const Cell = text === '-' ? SignCell : NumberCell;
        return stage.put(<Cell text={text} size={96} x={120 + i * 76} y={-170} />);
      });
      await wait(0.6);
      await shake(...wrong);
      await Promise.all(wrong.map((one) => tween(one).to(0.3, { scale: 0 }, 'backIn').play()));
      await nod(minus, nine);
    });

    const last = inside[5]!;
    const one = await stage.say('那就从10个里，拿走9个。', async () => {
      await nod(ten);
      await inTurn([4, 9, 3, 8, 2, 7, 1, 6, 0], 0.22, (i) => leave(inside[i]!));
      stage.put(<Line kind="gold" from={[x + 105, TEN]} to={[middle - 8, REST + 54]} />, ten);
      stage.put(<Line kind="gold" from={[nine.x - 6, SUM - 50]} to={[middle + 8, REST + 54]} />, ten);
      await nod(last);
      return stage.put(<NumberCell text="1" size={96} x={middle} y={REST} />);
    });

    await stage.say('盒子里还有1个，3加1等于4。', async () => {
      await nod(last, one);
      await wait(1);
      await hop(last, loose[3]!);
      stage.put(<SignCell text="+" size={80} x={(left + middle) / 2} y={REST} />);
      await wait(0.4);
      await rise(stage, '4', one, answer);
    });
    await stage.say('不够减，就从10里减！', () => inTurn([three, ten], 1.4, (part) => nod(part)));
    await stage.end();
  },
};

export default film;
