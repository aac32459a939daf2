import { Align } from '#engine';
import { TileButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { Draw, Group, INK, Screen } from '../../../assets/resources/Prefabs/pieces/kit.tsx';

const LEFT = [2, 4, 5];
const RIGHT = [4, 2, 5];
const Y = [252, 0, -252];
const CARD = { width: 240, height: 220 };
const X = 196;
const JOIN = X - CARD.width / 2;
const BLUE = '#159ad9';

export default (
  <Screen
    title={'有几个，\n就连到几。'}
    done={1}
    all={5}
    content={730}
    tray="none"
    trayHeight={150}
    below={
      <node width={100} height={100}>
        <Align bottom={44} />
        <TileButton name="btn_reset" sign="again" scale={1.2} />
      </node>
    }
  >
    {LEFT.map((count, i) => (
      <node x={-X} y={Y[i]}>
        <sprite
          picture={i === 1 ? 'Texture/art/card-chosen' : 'Texture/art/card'}
          {...CARD}
          height={CARD.height + 10}
          y={-5}
        />
        <Group picture="Texture/animals/butterfly" count={count} size={66} />
      </node>
    ))}
    {RIGHT.map((count, i) => (
      <node x={X} y={Y[i]}>
        <sprite picture="Texture/art/card" {...CARD} height={CARD.height + 10} y={-5} />
        <label text={String(count)} size={112} color={INK.given} />
      </node>
    ))}
    <Draw
      lines={[
        {
          at: [
            [-JOIN, Y[0]!],
            [JOIN, Y[1]!],
          ],
          color: '#ffffff',
          width: 24,
        },
        {
          at: [
            [-JOIN, Y[0]!],
            [JOIN, Y[1]!],
          ],
          color: BLUE,
          width: 14,
        },
      ]}
    />
    {Y.map((y, i) => (
      <>
        <sprite picture={i === 2 ? 'Texture/art/dot-off' : 'Texture/art/dot'} x={-JOIN} y={y} />
        <sprite picture={i === 1 ? 'Texture/art/dot' : 'Texture/art/dot-off'} x={JOIN} y={y} />
      </>
    ))}
  </Screen>
);
