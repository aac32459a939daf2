import { wait } from '#engine';
import { Blank } from '#script/question/frame/cells/Blank';
import { BlankCell } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Cell } from './stage/cells.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, BowlOf } from './stage/coverPieces.tsx';
import { carry, inTurn, nod, shake, upTo } from './stage/moves.ts';
import { Disc } from './stage/pieces.tsx';
import type { Film } from './stage/Stage.tsx';

const ROWS = [294, 186, 78];
const penguin = { picture: 'Texture/animals/penguin', width: 104, height: 104 } as const;
/** Beside each row, how many stand in it. */
const BESIDE = 240;
/** The fours of the sum, and the heights of what is written below the rows. */
const FOURS = [-262, -106, 50];
const [SUM, COUNT, PRODUCT] = [-50, -132, -242];

const film: Film = {
  name: '认识乘法',
  chapter: 2652,
  cover: (
    <Cover world="times" sum="3 × 4 = [12]">
      <Bean />
      {[28, -66, -160].map((y) => (
        <BowlOf of={penguin.picture} count={4} size={80} x={22} y={y} width={374} height={90} />
      ))}
    </Cover>
  ),

  async play(stage) {
    const write = (text: string, x: number, y: number) => stage.put(<Cell text={text} x={x} y={y} />);
    for (const y of ROWS)
      stage.put(<sprite picture="Texture/art/strip-white" width={484} height={100} x={-74} y={y} />);
    await wait(0.6);
    const rows = await stage.say('每队4只企鹅，来了3队。', () =>
      inTurn(ROWS, 1, async (y) => {
        const row = await inTurn(upTo(4), 0.12, (i) =>
          stage.put(<sprite {...penguin} x={-74 + (i - 1.5) * 116} y={y} />),
        );
        await wait(0.4);
        write('4', BESIDE, y);
        return row;
      }),
    );

    const fours = await stage.say('4加4加4，等于12。', async () => {
      const total = stage.put(<BlankCell width={138} height={112} x={232} y={SUM} />);
      const fours = await inTurn(ROWS, 0.75, async (y, i) => {
        const four = write('4', BESIDE, y);
        await carry(four, { x: FOURS[i]!, y: SUM }, 0.7);
        write(i < 2 ? '+' : '=', FOURS[i]! + 78, SUM);
        return four;
      });
      await wait(0.4);
      await stage.solve(total, '12');
      return fours;
    });

    const [times, , four] = await stage.say('写成乘法，是4乘4吗？', async () => {
      const product = await stage.write(['?', '×', '4', '=', '12'], PRODUCT, 0.2);
      await wait(0.6);
      product[0].getComponent(Blank)!.text = '4';
      await wait(1.5);
      product[0].getComponent(Blank)!.verdict = 'wrong';
      await shake(product[0]);
      return product;
    });

    const counts = await stage.say('数一数，有几个4？1、2、3。', async () => {
      times.getComponent(Blank)!.clear();
      await wait(2.3);
      return inTurn(fours, 0.55, (one, i) => {
        void nod(one, ...rows[i]!);
        return stage.put(<Disc text={`${i + 1}`} isGold scale={0.7} x={one.x} y={COUNT} />);
      });
    });

    await stage.say('有3个4，就是3乘4！', async () => {
      await wait(0.3);
      const three = stage.put(<Disc text="3" isGold scale={0.7} x={FOURS[2]!} y={COUNT} />);
      await carry(three, { x: times.x, y: times.y });
      three.destroy();
      await stage.solve(times, '3');
    });
    await stage.say('几个几相加，就写几乘几。', async () => {
      await inTurn(counts, 0.3, (one) => nod(one));
      await inTurn([times, four], 0.6, (one) => nod(one));
    });
    await stage.end();
  },
};

export default film;
