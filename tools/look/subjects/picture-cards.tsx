import { Align } from '#engine';
import { Given, Group, Screen } from '../../../assets/resources/Prefabs/pieces/kit.tsx';

const PICTURE = 'Texture/fruit/strawberry';
const TRAY = 440;
const card = { width: 184, height: 216 };
const raised = { width: 184, height: 226, y: -5 };

const below = (
  <sprite name="Tray" picture="Texture/ui/tray-keys" width={768} height={TRAY}>
    <Align bottom={0} />
    {[5, 2, 3].map((count, i) => (
      <node x={(i - 1) * 224} y={68}>
        {count === 3 ? (
          <sprite picture="Texture/art/gap" />
        ) : (
          <sprite picture="Texture/art/card" {...raised}>
            <Group picture={PICTURE} count={count} size={62} step={66} y={5} />
          </sprite>
        )}
      </node>
    ))}
    {['清空', '提交'].map((text, i) => (
      <sprite picture="Texture/ui/button-grey" width={270} height={112} x={(i - 0.5) * 300} y={-136}>
        <label text={text} size={48} color="#ffffff" outlineWidth={3} outlineColor="#97a6b5" y={6} />
      </sprite>
    ))}
  </sprite>
);

const held = (
  <node x={120} y={-300} scale={1.15} angle={-5}>
    <sprite picture="Texture/art/card" width={184} height={226}>
      <Group picture={PICTURE} count={3} size={62} step={66} y={5} />
    </sprite>
    <sprite picture="Texture/home/finger" x={70} y={-110} />
  </node>
);

export default (
  <Screen
    title={'少了哪一张图？\n拖一拖。'}
    done={3}
    all={5}
    content={240}
    tray="none"
    trayHeight={TRAY}
    below={below}
    above={held}
  >
    <sprite picture="Texture/art/strip-white" {...card} x={-224}>
      <Group picture={PICTURE} count={2} size={62} step={66} />
    </sprite>
    <Given text="+" x={-112} size={76} />
    <sprite picture="Texture/art/chosen" {...card}>
      <label text="?" size={100} color="#5fb9e3" />
    </sprite>
    <Given text="=" x={112} size={76} />
    <sprite picture="Texture/art/strip-white" {...card} x={224}>
      <Group picture={PICTURE} count={5} size={62} step={66} />
    </sprite>
  </Screen>
);
