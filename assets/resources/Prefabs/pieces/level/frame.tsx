import { Align, Button, type Children, Figure, handler, Label, type NodeProps, ref } from '#engine';
import { CONTENT_WIDTH } from '#script/question/frame/level/fitQuestion';
import { LevelFrame } from '#script/question/frame/level/LevelFrame';
import { PropertyTarget, TargetKey } from '#script/question/frame/level/PropertyTarget';
import { Talk } from '#script/question/frame/level/Talk';
import { TopicViewBase } from '#script/question/frame/TopicViewBase';
import { TO_THE_GLASS } from '../panels.tsx';
import {
  INK,
  numberBlank,
  numberCell,
  SkipButton,
  signBlank,
  signCell,
  VerdictMark,
} from '../question/cells.tsx';

/** The landscape behind all questions on a sheet. */
function Land() {
  return (
    <>
      <sprite name="Sky" picture="Texture/backdrop/sky" type="simple">
        <PropertyTarget targetKey={TargetKey.PVESceneBG} />
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <node name="Land" width={768} height={300}>
        <Align bottom={416} />
        <PropertyTarget targetKey={TargetKey.PVESceneBottomNode} />
        <sprite picture="Texture/scenery/hills-far" y={60} />
        <sprite picture="Texture/scenery/hills-near" y={-30} />
        <sprite
          picture="Texture/backdrop/ground"
          type="simple"
          width={768}
          height={600}
          anchorY={1}
          y={-110}
        />
      </node>
    </>
  );
}

/** The bean and what it says; it stands at the node's height. */
export function Bean() {
  return (
    <node name="Talk">
      <Talk
        bean={ref('Bean', Figure)}
        cloud={ref('Cloud')}
        bubble={ref('Bubble')}
        label={ref('Bubble/Title', Label)}
        speaker={ref('Bubble/Speaker')}
      />
      <sprite name="Cloud" picture="Texture/scenery/cloud-1" active={false} />
      <figure name="Bean" source="Figures/mascot" animation="idle" />
      <sprite name="Bubble" picture="Texture/art/bubble">
        <Button />
        <label name="Title" shrink align="left" color={INK.given} />
        <sprite name="Speaker" picture="Texture/art/speaker" active={false} />
      </sprite>
    </node>
  );
}

/** The screen around a question. Its children, such as the top bar and the keypad, lie above the question. */
export function QuestionFrame({
  topBar,
  keypad,
  children,
}: Partial<Pick<LevelFrame, 'topBar' | 'keypad'>> & { children?: Children }) {
  return (
    <node name="QuestionFrame">
      <Align left={0} right={0} top={0} bottom={0} />
      <LevelFrame
        topBar={topBar}
        keypad={keypad}
        land={ref('Land')}
        sky={ref('Fireworks')}
        sheet={ref('Sheet')}
        content={ref('Content')}
        talk={ref('Talk', Talk)}
      />
      <Land />
      <node name="Fireworks" />
      <sprite name="Sheet" picture="Texture/ui/panel" width={704} active={false} />
      <node name="Content" />
      <Bean />
      {children}
    </node>
  );
}

/** The root of a question's view: as large as its content, which lies around its middle and is no wider than this. */
export function Question({ children, width = CONTENT_WIDTH, ...place }: NodeProps & { children: Children }) {
  return (
    <node width={width} {...place}>
      {children}
      <VerdictMark />
      <SkipButton handlers={[handler('/', TopicViewBase, 'skip_btn')]} />
    </node>
  );
}

/** Sets the parts of a question below each other, and makes the question as high as they are. */
export function Stack({ gap = 28, children }: { gap?: number; children: Children }) {
  return (
    <layout name="Stack" type="column" resize="container" spacingY={gap} useScale>
      {children}
    </layout>
  );
}

/** Gets the cells of a row. */
export function Row({ name = 'currentTopic' }: { name?: string }) {
  return <node name={name} height={136} anchorX={0} />;
}

/** For views that lay out rows: `<TopicViewAcross {...rowCells} />`. */
export const rowCells = {
  originalNumber_prefab: numberCell,
  originalSymbol_prefab: signCell,
  playerNumber_prefab: numberBlank,
  playerSymbol_prefab: signBlank,
};

/** What a view puts in place of the keypad, from the screen's lower edge up. */
export function Tray({ height, children }: { height: number; children: Children }) {
  return (
    <sprite
      name="Tray"
      picture="Texture/ui/tray-keys"
      width={768}
      height={height}
      anchorY={0}
      blocksTouch
      overhang={TO_THE_GLASS}
    >
      {children}
    </sprite>
  );
}
