import { Align, director } from '#engine';
import { TopBar } from '../../../assets/resources/Prefabs/pieces/bars.tsx';
import { Panel } from '../../../assets/resources/Prefabs/pieces/panels.tsx';
import {
  Blank,
  Cell,
  EraseKey,
  NumberKey,
  OkKey,
} from '../../../assets/resources/Prefabs/pieces/question.tsx';

/** On a tablet the keypad gives way to the question. */
const isTablet = director.height < 1300;
const keypadScale = isTablet ? 0.7 : 1;
const keypadHeight = 670 * keypadScale;

export const scene = (
  <node name="Level">
    <Align left={0} right={0} top={0} bottom={0} />
    <sprite picture="Texture/backdrop/sky" type="simple">
      <Align left={0} right={0} top={0} bottom={0} />
    </sprite>
    <sprite picture="Texture/scenery/cloud-1">
      <Align right={50} top={282} />
    </sprite>
    <sprite picture="Texture/scenery/cloud-2">
      <Align left={60} top={390} />
    </sprite>
    <node width={768} height={300}>
      <Align bottom={keypadHeight - 60} />
      <sprite picture="Texture/scenery/hills-far" y={60} />
      <sprite picture="Texture/scenery/hills-near" y={-30} />
      <sprite picture="Texture/scenery/tree" x={300} y={20} />
    </node>
    <TopBar progress={0.4} count="4/10" />
    <label text="算一算，填上正确的得数" size={44} color="#2c6d8c">
      <Align top={isTablet ? 150 : 210} />
    </label>
    <node width={648} height={250}>
      <Align bottom={keypadHeight + (isTablet ? 70 : 320)} />
      <Panel width={648} height={250}>
        <layout type="row" spacingX={14} resize="container">
          <Cell text="35" />
          <Cell text="+" />
          <Cell text="47" />
          <Cell text="=" />
          <Blank text="8" />
        </layout>
      </Panel>
    </node>
    <sprite name="Keypad" picture="Texture/ui/tray-keys" width={768} height={keypadHeight}>
      <Align bottom={0} />
      <layout
        type="grid"
        perLine={3}
        spacingX={24}
        spacingY={30}
        resize="container"
        y={10}
        scale={keypadScale}
      >
        {['1', '2', '3', '4', '5', '6', '7', '8', '9'].map((text) => (
          <NumberKey text={text} />
        ))}
        <EraseKey />
        <NumberKey text="0" />
        <OkKey />
      </layout>
    </sprite>
    <node>
      <Align left={isTablet ? 90 : 174} bottom={isTablet ? 110 : keypadHeight + 115} />
      <figure source="Figures/mascot" animation="idle" scale={isTablet ? 0.65 : 1} />
    </node>
  </node>
);

export default scene;
