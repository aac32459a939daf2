import { wait } from '#engine';
import { BlankCell, INK } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Cell } from './stage/cells.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, Says, Things } from './stage/coverPieces.tsx';
import { inTurn, leave, nod, upTo } from './stage/moves.ts';
import type { Film } from './stage/Stage.tsx';
import { play } from './stage/sounds.ts';

/** The last row stands a little apart: it is the one that comes on top of what is known. */
const row = (i: number) => 300 - i * 76 - (i === 5 ? 22 : 0);
const fish = { picture: 'Texture/animals/fish', width: 57, height: 57 } as const;
/** Middle of the rows; to the right of them, the signs and how many there are. */
const [MIDDLE, SIGN, BESIDE] = [-78, 180, 254];
const EQUATION = -232;

const film: Film = {
  name: '口诀忘了怎么办',
  chapter: 2712,
  cover: (
    <Cover world="times" sum="6 × 7 = [42]">
      <Bean does="listen" />
      <Says y={12} height={104}>
        <label text="五七三十五" size={66} color={INK.given} />
      </Says>
      <sprite picture="Texture/art/slot-gold" x={12} y={-122} width={400} height={86} />
      <Things of={fish.picture} count={7} size={54} step={54} x={12} y={-122} />
    </Cover>
  ),

  async play(stage) {
    const write = (text: string, x: number, y: number, size = 96) =>
      stage.put(<Cell text={text} size={size} x={x} y={y} />);
    const strip = { picture: 'Texture/art/strip-white', width: 452, height: 70, x: MIDDLE } as const;
    const strips = upTo(6).map((i) => stage.put(<sprite {...strip} y={row(i)} />));
    await wait(0.6);
    const { rows, answer } = await stage.say('6乘7等于几？口诀忘了！', async () => {
      const rows = await inTurn(upTo(6), 0.2, (i) =>
        inTurn(upTo(7), 0.03, (nth) =>
          stage.put(<sprite {...fish} x={MIDDLE + (nth - 3) * 62} y={row(i)} />),
        ),
      );
      await inTurn(['6', '×', '7', '='], 0.2, (text, i) => write(text, -230 + i * 100, EQUATION));
      const answer = stage.put(<BlankCell width={150} height={124} x={BESIDE - 14} y={EQUATION} />);
      return { rows, answer };
    });

    await stage.say('从头背？一七得七，二七十四…太慢了！', async () => {
      await wait(1);
      const totals = await inTurn([7, 14, 21], 1.1, async (total, i) => {
        await nod(...rows[i]!);
        return write(`${total}`, BESIDE, row(i), 64);
      });
      await wait(0.4);
      await inTurn(totals, 0.1, leave);
      for (const total of totals) total.destroy();
    });

    const known = await stage.say('想想上一句，五七三十五。', async () => {
      await wait(0.4);
      play('ten');
      const five = { width: 632, height: 392, y: row(2) };
      stage.put(<sprite picture="Texture/art/slot-gold" {...five} />, strips[0]);
      await wait(1.2);
      await inTurn(['5', '×', '7'], 0.25, (text, i) => write(text, SIGN + 16 + i * 44, row(2) + 44, 64));
      await wait(0.3);
      write('=', SIGN, row(2) - 40, 60);
      return write('35', BESIDE, row(2) - 40, 84);
    });

    const more = await stage.say('再多1行，就是多1个7。', async () => {
      await nod(...rows[5]!);
      await wait(0.6);
      write('+', SIGN, row(5), 60);
      return write('7', BESIDE + 22, row(5), 84);
    });

    await stage.say('35加7，等于42。', async () => {
      await inTurn([known, more], 0.8, (one) => nod(one));
      await stage.solve(answer, '42');
    });
    await stage.say('忘了哪句，就从上一句接着加。', () =>
      inTurn([known, more, answer], 0.9, (one) => nod(one)),
    );
    await stage.end();
  },
};

export default film;
