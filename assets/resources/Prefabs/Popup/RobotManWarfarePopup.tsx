import { Button, handler, Label, ref, Sprite } from '#engine';
import { RobotManWarfarePopup } from '#script/battle/monsters/RobotManWarfarePopup';
import { CloseButton } from '../pieces/buttons.tsx';
import { Shade } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';
import { INK } from '../pieces/question/cells.tsx';

/** The line of rivals, which comes out of the cave and ends behind the creature. */
const QUEUE = [
  ['yellow', 180, -146, 0.62],
  ['red', 262, -196, 0.72],
  ['pink', 190, -262, 0.82],
  ['green', 92, -232, 0.88],
  ['blue', 2, -278, 0.96],
] as const;

export default (
  <node name="RobotManWarfarePopup">
    <RobotManWarfarePopup
      content={ref('fit/Body/Root/Content', Label)}
      creature={ref('fit/Body/Root/Creature', Sprite)}
    />
    <Shade opacity={255} />
    <PopupBody fitScale={0.76} y={50}>
      <sprite name="Root" picture="Texture/battle/den">
        <figure source="Figures/boss" animation="boss_idle" scale={0.84} y={-130} />
        <sprite name="Creature" anchorY={0} x={-196} y={-366} scale={1.9} />
        {QUEUE.map(([skin, x, y, scale], i) => (
          <figure
            source="Figures/monster"
            skin={skin}
            animation="monster_idle"
            scale={scale}
            x={x}
            y={y}
            timeScale={1 - i * 0.07}
          />
        ))}
        <sprite name="Title" picture="Texture/art/ribbon" width={440} height={112} y={486}>
          <label text="机器人大作战" size={58} color="#ffffff" y={10} />
        </sprite>
        <sprite name="Plate" picture="Texture/battle/name" width={430} height={88} y={370} />
        <label name="Content" size={48} width={396} height={70} shrink color={INK.given} y={374} />
        <node name="CenterBtn" width={320} height={320} y={-500}>
          <Button transition="scale" handlers={[handler('/', RobotManWarfarePopup, 'startBigFight')]} />
          <sprite picture="Texture/battle/swords" width={320} height={320} y={6} />
          <sprite picture="Texture/battle/shield" width={270} height={270} />
          <label text="确认" size={78} color="#ffffff" outlineWidth={9} outlineColor="#2c4a8c" y={6} />
        </node>
        <CloseButton name="Btn_Close" />
      </sprite>
    </PopupBody>
  </node>
);
