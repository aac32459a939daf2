import { wait } from '#engine';
import { NumberCell, SignCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Line } from '../assets/resources/Prefabs/pieces/question/circles.tsx';
import { GoldPlate } from '../assets/resources/Prefabs/pieces/question/tens.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, TenBox, Things } from './stage/coverPieces.tsx';
import { carry, inTurn, nod, upTo } from './stage/moves.ts';
import { Disc } from './stage/pieces.tsx';
import type { Film } from './stage/Stage.tsx';
import { play } from './stage/sounds.ts';
import { gild } from './stage/tens.tsx';

const STEP = 84;
const inBox = (i: number) => ({ x: -106 + ((i % 5) - 2) * STEP, y: 262 + (0.5 - Math.floor(i / 5)) * STEP });
const outside = (i: number) => ({ x: 186 + Math.floor(i / 2) * 78, y: 262 + (0.5 - (i % 2)) * STEP });
const place = { width: 80, height: 80 };
const apple = { picture: 'Texture/fruit/apple', width: 66, height: 66 } as const;
/** Heights of the equation, the parts below it, and the ten. */
const [SUM, PARTS, TEN] = [75, -95, -255];

const film: Film = {
  name: '凑十法计算',
  chapter: 2411,
  cover: (
    <Cover world="plus" sum="9 + 4 = [13]">
      <Bean holds={apple.picture} />
      <TenBox apples={9} />
      <Things of={apple.picture} count={3} size={62} x={240} y={20} />
    </Cover>
  ),

  async play(stage) {
    const box = upTo(10).map((i) =>
      stage.put(<sprite picture="Texture/art/slot" {...place} {...inBox(i)} />),
    );
    await wait(0.6);
    const { apples, sum } = await stage.say('9个苹果，再来4个，一共几个？', async () => {
      await inTurn(upTo(9), 0.12, (i) => stage.put(<sprite {...apple} {...inBox(i)} />));
      const writing = stage.write(['9', '+', '4', '=', '?'], SUM, 0.55);
      await wait(0.8);
      const apples = await inTurn(upTo(4), 0.12, (i) => stage.put(<sprite {...apple} {...outside(i)} />));
      return { apples, sum: await writing };
    });
    await stage.say('盒子里还空着1格。', () => gild(box[9]!));

    const [nine, , four, , answer] = sum;
    const [one, three] = [four.x - 75, four.x + 75];
    await stage.say('从4个里拿1个，放进来。', async () => {
      await wait(1.2);
      stage.put(<sprite picture="Texture/art/ghost" {...outside(0)} />, apples[0]);
      await carry(apples[0]!, inBox(9));
      stage.put(<Line from={[four.x - 12, SUM - 54]} to={[one, PARTS]} />);
      stage.put(<Line from={[four.x + 12, SUM - 54]} to={[three, PARTS]} />);
      stage.put(<Disc text="1" isGold x={one} y={PARTS} />);
      stage.put(<Disc text="3" x={three} y={PARTS} />);
    });

    const middle = (nine.x + one) / 2;
    const ten = await stage.say('满了，正好是10个！', async () => {
      play('ten');
      await inTurn(box, 0.06, gild);
      stage.put(<sprite picture="Texture/art/link" x={middle} y={PARTS - 24} />);
      return stage.put(<GoldPlate text="10" x={middle} y={TEN} />);
    });

    const rest = await stage.say('外面还有3个。10加3，等于13。', async () => {
      await inTurn(apples.slice(1), 0.3, (one) => nod(one));
      stage.put(<SignCell text="+" size={76} x={(middle + three) / 2 + 18} y={TEN} />);
      const rest = stage.put(<NumberCell text="3" size={80} x={three} y={PARTS} />);
      await carry(rest, { x: three, y: TEN });
      await wait(0.6);
      await stage.solve(answer, '13');
      return rest;
    });
    await stage.say('先凑成10，再往后加。', () => inTurn([ten, rest], 1.4, (one) => nod(one)));
    await stage.end();
  },
};

export default film;
