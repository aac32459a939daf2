import { Align, Figure, handler, Label, Prefab, ref, Sprite } from '#engine';
import { Bottle91 } from '#script/question/views/farm/jars/Bottle91';
import { Drawer91 } from '#script/question/views/farm/jars/Drawer91';
import { HintBoard91 } from '#script/question/views/farm/jars/HintBoard91';
import { TopicView91 } from '#script/question/views/farm/jars/TopicView91';
import { OrangeButton } from '../../pieces/buttons.tsx';
import { Tray } from '../../pieces/level/frame.tsx';
import { INK } from '../../pieces/question/cells.tsx';
import { things } from '../../pieces/question/things.tsx';
import { Jar } from '../../pieces/scenes/jar.tsx';

const bottle = new Prefab(
  'Bottle91',
  <Jar
    name="Bottle91"
    label={
      <sprite name="Numeral" picture="Texture/jars/jar-label" y={-34}>
        <label name="Text" size={92} color={INK.given} y={2} />
      </sprite>
    }
  >
    <Bottle91 container={ref('Container')} label={ref('Numeral/Text', Label)} />
  </Jar>,
);

const drawer = new Prefab(
  'Drawer91',
  <sprite name="Drawer91" picture="Texture/jars/drawer">
    <Drawer91
      container={ref('Container')}
      bottlePfb={bottle}
      hintBoard={ref('HintBoard', HintBoard91)}
      highlightBg={ref('Highlight')}
      result={ref('Result', Sprite)}
    />
    <sprite name="Highlight" picture="Texture/jars/drawer-glow" active={false} />
    <node name="Container" />
    <sprite name="HintBoard" picture="Texture/jars/drawer-label">
      <HintBoard91 />
    </sprite>
    <sprite name="Result" picture="Texture/art/badge-right" scale={1.2} active={false} />
  </sprite>,
);

/** A freezer in the open, on which the bean stands. */
export default (
  <node name="TopicView_91" width={632}>
    <TopicView91
      hasSheet={false}
      hasHill
      bottlePfb={bottle}
      drawerPfb={drawer}
      bottleContainer={ref('Tray/Row')}
      drawerContainer={ref('Drawers')}
      freezer={ref('Freezer')}
      hills={ref('Hills')}
      btnClear={ref('Clear')}
      emoji={ref('Lamp/Face', Figure)}
    />
    {things}
    {/* Wide enough for every screen, however small the freezer is drawn there. */}
    <sprite name="Hills" picture="Texture/farm-land/meadow" width={1152} height={2130}>
      <Align top={-150} />
    </sprite>
    <sprite name="Freezer" picture="Texture/jars/freezer" width={704} />
    <sprite picture="Texture/jars/freezer-snow">
      <Align top={-35} />
    </sprite>
    <layout name="Drawers" type="column" resize="container" spacingX={16} spacingY={12} />
    <sprite name="Lamp" picture="Texture/jars/freezer-lamp" scale={0.8}>
      <Align top={12} />
      <figure name="Face" source="Figures/freezer-face" active={false} />
    </sprite>
    <OrangeButton
      name="Clear"
      width={104}
      height={78}
      x={272}
      handlers={[handler('/', TopicView91, 'onClickClear')]}
    >
      <sprite picture="Texture/ui/sign-erase" y={4} scale={0.8} />
      <Align top={18} />
    </OrangeButton>
    <Tray height={344}>
      <layout name="Row" type="row" resize="container" spacingX={36} y={172} />
    </Tray>
  </node>
);
