import { type Node, wait } from '#engine';
import { INK, NumberCell, SignCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { GoldPlate } from '../assets/resources/Prefabs/pieces/question/tens.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, GONE, TenBox, Things } from './stage/coverPieces.tsx';
import { carry, inTurn, leave, nod, shake, upTo } from './stage/moves.ts';
import type { Film } from './stage/Stage.tsx';
import { play } from './stage/sounds.ts';
import { boxOfTen, gild, rise, slot, splitOff } from './stage/tens.tsx';

const box = boxOfTen(-120, 272);
const loose = [309, 235].map((y) => ({ x: 150, y })).concat({ x: 224, y: 309 });
/** Six places, for what is taken away. */
const [TRAY, SUM, TEN] = [140, 20, -276];
const taken = upTo(6).map((i) => ({ x: -120 + i * 78, y: TRAY }));
const apple = { picture: 'Texture/fruit/apple', width: 62, height: 62 } as const;

const film: Film = {
  name: '平十法',
  chapter: 2443,
  cover: (
    <Cover world="minus" sum="13 - 6 = [7]">
      <Bean does="talk" />
      <TenBox apples={10} gone={3} />
      <Things of={apple.picture} count={3} size={62} x={240} y={20} opacity={GONE} />
    </Cover>
  ),

  async play(stage) {
    const slots = box.map((place) => stage.put(<sprite {...slot} {...place} />));
    const putApple = (place: object) => stage.put(<sprite {...apple} {...place} />);
    await wait(0.6);
    const { inside, outside, places, equation } = await stage.say('13个苹果，要拿走6个。', async () => {
      const inside = await inTurn(box, 0.07, putApple);
      const outside = await inTurn(loose, 0.12, putApple);
      stage.put(
        <sprite picture="Texture/art/strip" width={632} height={84} y={TRAY}>
          <label text="拿走" size={40} color={INK.sign} x={-240} />
        </sprite>,
      );
      const writing = stage.write(['13', '-', '6', '=', '?'], SUM, 0.4);
      await wait(0.3);
      const places = await inTurn(taken, 0.12, (place) =>
        stage.put(<sprite picture="Texture/art/ghost" {...place} />),
      );
      return { inside, outside, places, equation: await writing };
    });

    const [thirteen, , six, , answer] = equation;
    const take = async (one: Node, i: number) => {
      await carry(one, taken[i]!);
      places[i]!.destroy();
    };
    const first = await stage.say('先拿外面的3个。', async () => {
      await inTurn(outside, 0.5, take);
      return splitOff(stage, six, '3', -1, true);
    });
    const middle = (thirteen.x + first.x) / 2;
    const ten = await stage.say('还有10个，正好一盒。', async () => {
      play('ten');
      await inTurn(slots, 0.05, gild);
      const width = first.x - thirteen.x + 12;
      stage.put(<sprite picture="Texture/art/link" width={width} height={232} x={middle} y={-157} />);
      return stage.put(<GoldPlate text="10" x={middle} y={TEN} />);
    });

    const second = await stage.say('再拿6个？不，只差3个！', async () => {
      await nod(six);
      await shake(six);
      await inTurn(places.slice(3), 0.25, (place) => nod(place));
      return splitOff(stage, six, '3', 1);
    });
    const more = inside.splice(7);
    await stage.say('再从盒子里拿3个。', async () => {
      await inTurn(more, 0.6, (one, i) => take(one, 3 + i));
      await inTurn([...outside, ...more], 0.05, leave);
    });

    const rest = await stage.say('10减3，等于7。', async () => {
      stage.put(<SignCell text="-" size={80} x={-34} y={TEN} />);
      const rest = stage.put(<NumberCell text="3" size={92} x={second.x} y={second.y} />);
      await carry(rest, { x: 40, y: TEN });
      await nod(...inside);
      await rise(stage, '7', rest, answer);
      return rest;
    });
    await stage.say('先减到10，还差几，再减几。', () => inTurn([ten, rest], 1.6, (one) => nod(one)));
    await stage.end();
  },
};

export default film;
