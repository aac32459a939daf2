import { wait } from '#engine';
import { Blank } from '#script/question/frame/cells/Blank';
import { INK } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { GoldPlate } from '../assets/resources/Prefabs/pieces/question/tens.tsx';
import { Cube, inBar } from './stage/blocks.tsx';
import { barPlace, Columns, cubePlace, ONES, ROWS, TENS } from './stage/columns.tsx';
import { Cover } from './stage/cover.tsx';
import { Bean, Ones, Written } from './stage/coverPieces.tsx';
import { carry, inTurn, leave, nod, shake, upTo } from './stage/moves.ts';
import type { Film } from './stage/Stage.tsx';
import { play } from './stage/sounds.ts';

const film: Film = {
  name: '退位减法竖式',
  chapter: 2583,
  cover: (
    <Cover world="minus">
      <Bean />
      <Written lines={[' 52', '-27', ' 25']}>
        <label text="." size={110} color={INK.sign} y={206} />
        <GoldPlate text="10" scale={0.5} x={74} y={174} />
      </Written>
      <Ones count={10} gap={14} x={270} y={80} />
    </Cover>
  ),

  async play(stage) {
    const columns = new Columns(stage);
    const { bars, cubes } = columns;
    await wait(0.6);

    const { two, seven } = await stage.say('52减27，怎么算？', async () => {
      const { one: two } = await columns.lay(52, ROWS.first, 10);
      await wait(0.6);
      columns.sign('-');
      columns.digit(2, TENS, ROWS.second);
      const seven = columns.digit(7, ONES, ROWS.second);
      columns.rule();
      return { two, seven };
    });

    const { tens, ones } = columns.ask();
    await stage.say('先看个位。2减7，不够减！', async () => {
      await wait(1.2);
      await nod(two, ...cubes);
      await nod(seven);
      await shake(two, ...cubes);
    });

    const borrowed = bars.pop()!;
    await stage.say('从十位借来1个十，换成10个一。', async () => {
      await wait(0.5);
      stage.put(<label text="." size={120} color={INK.sign} x={TENS} y={ROWS.note + 34} />);
      await carry(borrowed, { x: cubePlace(2).x, y: barPlace(1).y }, 1.3);
      await wait(0.4);
      const { x, y } = borrowed;
      borrowed.destroy();
      play('ten');
      await inTurn(upTo(10), 0.04, (i) => {
        const one = stage.put(<Cube {...inBar({ x, y }, i)} />);
        cubes.push(one);
        return carry(one, cubePlace(i), 0.6);
      });
      stage.put(
        <sprite picture="Texture/art/gold" width={60} height={42} x={ONES} y={ROWS.note}>
          <label text="10" size={32} color={INK.given} y={2} />
        </sprite>,
      );
    });

    await stage.say('现在有12个。12减7，等于5。', async () => {
      await nod(...cubes);
      await wait(0.8);
      await inTurn(cubes.splice(5), 0.15, leave);
      await stage.solve(ones, '5');
    });

    tens.getComponent(Blank)!.focused = true;
    await stage.say('十位借走1，还剩4。4减2，等于2。', async () => {
      await wait(1);
      await nod(...bars);
      await wait(1.2);
      await inTurn(bars.splice(2), 0.3, leave);
      await stage.solve(tens, '2');
    });
    await stage.say('52减27，等于25。', () => nod(...bars, ...cubes, tens, ones));
    await stage.end();
  },
};

export default film;
