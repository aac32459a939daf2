import { type Node, tween, wait } from '#engine';
import { Blank } from '#script/question/frame/cells/Blank';
import { BlankCell, INK } from '../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Cell } from './stage/cells.tsx';
import { Cover, FOUND } from './stage/cover.tsx';
import { Bean, BowlOf, Says } from './stage/coverPieces.tsx';
import { carry, inTurn, nod, shake, upTo } from './stage/moves.ts';
import type { Film } from './stage/Stage.tsx';

const strawberry = { picture: 'Texture/fruit/strawberry', width: 74, height: 74 } as const;
const line = (nth: number) => 290 - nth * 106;
/** Eight in a line; later two plates of four stand there. */
const loose = (i: number) => ({ x: ((i % 8) - 3.5) * 80, y: line(Math.floor(i / 8)) });
const plate = (i: number) => ({ x: ((i % 2) - 0.5) * 322, y: line(Math.floor(i / 2)) });
const [DIVISION, RHYME] = [-58, -216];

const film: Film = {
  name: '用口诀求商',
  chapter: 2743,
  cover: (
    <Cover world="divide" sum="24 ÷ 4 = [6]">
      <Bean does="talk" />
      <Says y={12} height={104}>
        {[...'四六二十四'].map((word, i) => (
          <label text={word} size={66} color={i === 1 ? FOUND : INK.given} x={(i - 2) * 66} />
        ))}
      </Says>
      <BowlOf of={strawberry.picture} count={4} size={78} x={18} y={-122} width={372} height={106} />
    </Cover>
  ),

  async play(stage) {
    await wait(0.4);
    const { all, division } = await stage.say('24个草莓，每盘放4个。', async () => {
      const all = await inTurn(upTo(24), 0.05, (i) => stage.put(<sprite {...strawberry} {...loose(i)} />));
      return { all, division: await stage.write(['24', '÷', '4', '=', '?'], DIVISION, 0.3) };
    });
    const serve = async (i: number) => {
      stage.put(<sprite picture="Texture/art/bowl" width={310} height={98} {...plate(i)} />, all[0]);
      await inTurn(all.slice(i * 4, i * 4 + 4), 0, (one, nth) => {
        const x = plate(i).x + (nth - 1.5) * 68;
        return tween(one).to(0.3, { x }, 'sineInOut').play();
      });
    };

    const [dividend, , divisor, , answer] = division;
    const quotient = answer.getComponent(Blank)!;
    await stage.say('要几盘？猜一猜，5盘？', async () => {
      await nod(answer);
      await wait(1.3);
      quotient.text = '5';
      await inTurn(upTo(5), 0.4, serve);
    });
    await stage.say('不对，还多4个！', async () => {
      await wait(0.5);
      await shake(...all.slice(20));
      quotient.verdict = 'wrong';
      await shake(answer);
      await wait(0.6);
      quotient.clear(false);
    });

    const word = (text: string, x: number) => stage.put(<Cell text={text} size={88} x={x} y={RHYME} />);
    /** A number of the division is a word of the rhyme. */
    const ask = async (number: Node, text: string, x: number) => {
      await nod(number);
      await nod(word(text, x));
    };
    const six = await stage.say('不用猜，口诀会告诉你。', async () => {
      const six = stage.put(<BlankCell width={138} height={124} x={-80} y={RHYME} />);
      await wait(0.8);
      await ask(divisor, '四', -200);
      await ask(dividend, '二十四', 134);
      return six;
    });
    await stage.say('四几二十四？四六二十四！', async () => {
      await nod(six);
      await wait(1.8);
      await stage.solve(six, '6');
    });

    await stage.say('6盘，正好分完！', async () => {
      const found = word('6', six.x);
      await carry(found, { x: answer.x, y: answer.y });
      found.destroy();
      quotient.text = '6';
      await serve(5);
      await stage.solve(answer, '6');
    });
    await stage.say('做除法，就想乘法口诀。', () => inTurn([answer, six], 1.2, (one) => nod(one)));
    await stage.end();
  },
};

export default film;
