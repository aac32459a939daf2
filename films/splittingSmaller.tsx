import { type Node, type Point, wait } from '#engine';
import { SignCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Line } from '../assets/resources/Prefabs/pieces/question/circles.tsx';
import { GoldPlate } from '../assets/resources/Prefabs/pieces/question/tens.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, TenBox, Things } from './stage/coverPieces.tsx';
import { carry, hop, inTurn, nod, shake, upTo } from './stage/moves.ts';
import { Disc } from './stage/pieces.tsx';
import type { Film } from './stage/Stage.tsx';
import { play } from './stage/sounds.ts';
import { BELOW, boxOfTen, gild, slot, splitOff } from './stage/tens.tsx';

/** Heights of the fruit and of the two equations. */
const [FRUIT, FIRST, SECOND] = [276, 118, -142];
const box = boxOfTen(0, FRUIT);
/** Five pears left (-1) or right (1) of the box; the first two are next to it. */
const beside = (side: number) =>
  upTo(5).map((i) => ({ x: side * (i < 2 ? 224 : 288), y: FRUIT + (i < 2 ? 0.5 - i : 3 - i) * 60 }));

const film: Film = {
  name: '看大数，拆小数',
  chapter: 2421,
  cover: (
    <Cover world="plus" sum="8 + 5 = [13]">
      <Bean holds="Texture/fruit/pear" />
      <TenBox apples={8} pears={1} />
      <Things of="Texture/fruit/pear" count={3} size={62} x={240} y={20} />
    </Cover>
  ),

  async play(stage) {
    const slots = box.map((place) => stage.put(<sprite {...slot} {...place} />));
    const put = (fruit: 'apple' | 'pear', place: Point) =>
      stage.put(<sprite picture={`Texture/fruit/${fruit}`} width={64} height={64} {...place} />);
    await wait(0.6);
    const { pears, first } = await stage.say('8个苹果，5个梨，一共几个？', async () => {
      await inTurn(box.slice(0, 8), 0.1, (place) => put('apple', place));
      const writing = stage.write(['8', '+', '5', '=', '?'], FIRST, 0.6);
      await wait(0.6);
      const pears = await inTurn(beside(1), 0.12, (place) => put('pear', place));
      return { pears, first: await writing };
    });

    /** Two of the small number go to the big one: the same on either side. */
    const makeTen = async (big: Node, small: Node) => {
      await nod(small);
      await inTurn(pears.slice(0, 2), 0.6, (pear, i) => carry(pear, box[8 + i]!));
      const [side, y] = [Math.sign(big.x - small.x), small.y - BELOW];
      stage.put(<Line kind="gold" from={[small.x + side * 14, small.y - 50]} to={[big.x, y]} />);
      stage.put(<Disc text="2" isGold scale={0.76} x={small.x + side * 76} y={y + 58} />);
      await wait(0.5);
      stage.put(<Line kind="gold" from={[big.x, big.y - 50]} to={[big.x, y]} />);
      play('ten');
      return stage.put(<GoldPlate text="10" x={big.x} y={y} />);
    };
    const addThree = async (ten: Node, small: Node, blank: Node) => {
      await nod(...pears.slice(2));
      const three = splitOff(stage, small, '3', Math.sign(small.x - ten.x));
      stage.put(<SignCell text="+" size={60} x={(ten.x + three.x) / 2} y={ten.y - 6} />);
      await wait(0.5);
      await stage.solve(blank, '13');
    };

    const [eight, , five, , sum] = first;
    await stage.say('8只差2个，就满10了。', async () => {
      await nod(eight);
      await inTurn(slots.slice(8), 0.7, gild);
    });
    const ten = await stage.say('把5拆开，拿2个放进来。', () => makeTen(eight, five));
    await stage.say('10加3，等于13。', () => addThree(ten, five, sum));

    const [smaller, , bigger, , answer] = await stage.say('换个位置，5加8呢？', async () => {
      await inTurn(beside(-1), 0.15, (place, i) => hop(pears[i]!, place, 40));
      return stage.write(['5', '+', '8', '=', '?'], SECOND, 0.3);
    });
    await stage.say('拆后面的8？不，还是拆小的5！', async () => {
      await wait(0.8);
      await nod(bigger);
      await shake(bigger);
      await wait(1);
      await nod(smaller, ...pears);
    });
    const same = await stage.say('还是拿2个，放进来。', () => makeTen(bigger, smaller));
    await stage.say('3加10，也是13！', async () => {
      await addThree(same, smaller, answer);
      await nod(sum, answer);
    });
    await stage.say('看大数，拆小数，凑成10！', async () => {
      await nod(eight, bigger);
      await wait(0.5);
      await nod(five, smaller);
      await wait(0.5);
      await nod(ten, same);
    });
    await stage.end();
  },
};

export default film;
