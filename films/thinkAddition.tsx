import { Label, type Node, Sprite, wait } from '#engine';
import { Blank } from '#script/question/frame/cells/Blank';
import { INK, NumberCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { fade } from './stage/blocks.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, Ones, Says } from './stage/coverPieces.tsx';
import { carry, inTurn, leave, nod, shake, upTo } from './stage/moves.ts';
import type { Film } from './stage/Stage.tsx';

const place = (i: number) => ({ x: ((i % 6) - 2.5) * 102, y: 288 - Math.floor(i / 6) * 102 });
/** Heights of the subtraction and of the addition that helps. */
const [TAKE, ADD] = [28, -142];

/** A cube is counted: its number shows on it. */
function count(cube: Node): Promise<void> {
  cube.children[0]!.active = true;
  return nod(cube);
}

const film: Film = {
  name: '想加法，算减法',
  chapter: 2451,
  cover: (
    <Cover world="minus" sum="12 - 9 = [3]">
      <Bean does="listen" />
      <Says y={12} height={104}>
        <label text="9 + 3 = 12" size={68} color={INK.given} />
      </Says>
      <Ones count={9} perRow={3} gap={18} colour="blue" x={-30} y={-130} />
      <Ones count={3} perRow={1} gap={18} x={102} y={-130} />
    </Cover>
  ),

  async play(stage) {
    /** A number goes from there into a blank. */
    const bring = async (text: string, from: Node, to: Node) => {
      const number = stage.put(<NumberCell text={text} size={96} x={from.x} y={from.y} />);
      await wait(0.4);
      await carry(number, { x: to.x, y: to.y });
      number.destroy();
    };

    await wait(0.4);
    const { cubes, answer } = await stage.say('12块积木，拿走9块，剩几块？', async () => {
      const cubes = await inTurn(upTo(12), 0.09, (i) =>
        stage.put(
          <sprite picture="Texture/art/cube-gold" scale={1.5} {...place(i)}>
            <label text={`${i + 1}`} size={32} x={-5} y={-4} color={INK.given} active={false} />
          </sprite>,
        ),
      );
      const [, , , , answer] = await stage.write(['12', '-', '9', '=', '?'], TAKE, 0.55);
      return { cubes, answer };
    });

    await stage.say('倒着数：12，11，10，9……', async () => {
      await wait(0.9);
      await inTurn(cubes.slice(3).reverse(), 0.35, async (cube) => {
        await count(cube);
        await leave(cube);
      });
    });
    await stage.say('数到4，可是只剩3块！', async () => {
      await bring('4', cubes[3]!, answer);
      Object.assign(answer.getComponent(Blank)!, { text: '4', verdict: 'wrong' });
      await shake(answer);
      await inTurn(cubes.slice(0, 3), 0.4, count);
    });

    answer.getComponent(Blank)!.clear(false);
    for (const cube of cubes) cube.children[0]!.active = false;
    fade(cubes, 255);
    const more = await stage.say('换个办法，9加几等于12？', async () => {
      await wait(1);
      await inTurn(cubes.slice(0, 9), 0.1, (cube) => {
        cube.getComponent(Sprite)!.picture = 'Texture/art/cube-blue';
        return nod(cube);
      });
      cubes[8]!.children[0]!.getComponent(Label)!.color = '#fff';
      await count(cubes[8]!);
      const [, , more] = await stage.write(['9', '+', '?', '=', '12'], ADD, 0.35);
      return more;
    });
    await stage.say('10，11，12，加了3块。', async () => {
      await inTurn(cubes.slice(9), 0.75, count);
      await inTurn(cubes.slice(9), 0.15, (cube) => nod(cube));
      await stage.solve(more, '3');
    });
    await stage.say('所以12减9，等于3。', async () => {
      await wait(0.8);
      await bring('3', more, answer);
      await stage.solve(answer, '3');
    });
    await stage.say('算减法，就想加法。', () => inTurn([answer, more], 0.9, (one) => nod(one)));
    await stage.end();
  },
};

export default film;
