import { Align, BlockInput, handler, Label, Prefab, ref } from '#engine';
import { FadesIn } from '#script/app/widgets/FadesIn';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { WrongQuestionSetController } from '#script/book/WrongQuestionSetController';
import { WrongQuestionSetPractisePopup } from '#script/book/WrongQuestionSetPractisePopup';
import { Breaks } from '#script/level/play/Breaks';
import { Combo } from '#script/level/play/Combo';
import { LevelFrame } from '#script/question/frame/level/LevelFrame';
import { DebugSwitchVisible } from '#script/user/debug/DebugSwitchVisible';
import { CreamButton, GreenButton, TileButton } from '../../pieces/buttons.tsx';
import { QuestionFrame } from '../../pieces/level/frame.tsx';
import { BreakStage, ComboSign } from '../../pieces/level/level.tsx';
import { Party, ResultGround } from '../../pieces/level/result.tsx';
import { littlePictures } from '../../pieces/question/littlePictures.tsx';
import { QuestionBubble } from '../../pieces/study/book.tsx';
import keypad from '../../TopicViews/KeyboardView.tsx';

const all = <Align left={0} right={0} top={0} bottom={0} />;
const BUBBLES = [
  [-270, 250, 120],
  [276, 320, 96],
  [232, 60, 140],
  [-300, 10, 84],
  [-200, 470, 70],
  [150, 520, 104],
] as const;

const exit = [handler('/', WrongQuestionSetPractisePopup, 'onTapExit')];

export default (
  <node name="WrongQuestionSetPractisePopup">
    <WrongQuestionSetPractisePopup
      controller={ref('Game', WrongQuestionSetController)}
      allEliminatedNode={ref('allEliminated')}
      LinkCourseADBtn={ref('Game/LinkCourseAD')}
      labelErrorCount={ref('QuestionFrame/Top/Count/labelErrorCount', Label)}
      labelTitle={ref('QuestionFrame/Top/labelTitle', Label)}
      labelDate={ref('QuestionFrame/Top/labelDate', Label)}
    />
    {all}
    <BlockInput />
    <QuestionFrame topBar={ref('Top')}>
      <node name="Top" width={768} height={96}>
        <Align centerX={0} />
        <TileButton name="BackBtn" sign="back" x={-314} handlers={exit} />
        <sprite name="Count" picture="Texture/ui/pill" width={280} height={84} x={-88}>
          <QuestionBubble size={92} x={-116} y={4} />
          <label name="labelErrorCount" size={36} x={32} y={3} />
        </sprite>
        <label
          name="labelTitle"
          size={30}
          color="#3c7f9c"
          outlineWidth={6}
          width={296}
          height={44}
          shrink
          x={216}
          y={18}
        />
        <label name="labelDate" size={26} color="#3c7f9c" outlineWidth={6} x={216} y={-22} />
      </node>
    </QuestionFrame>
    <node name="Game">
      {all}
      <WrongQuestionSetController
        frame={ref('/QuestionFrame', LevelFrame)}
        element_prefabs={littlePictures}
        KeyboardViewPrefab={new Prefab('Prefabs/TopicViews/KeyboardView', keypad)}
        skip_node={ref('skip')}
        combo={ref('combo', Combo)}
        breaks={ref('Breaks', Breaks)}
        info={ref('DebugInfo/LabelInfo', Label)}
      />
      <CreamButton
        name="skip"
        text="跳过"
        size={38}
        width={150}
        height={84}
        x={270}
        handlers={[handler('/Game', WrongQuestionSetController, 'skipTopic')]}
      />
      <CreamButton
        name="LinkCourseAD"
        text="了解更多"
        size={34}
        width={180}
        height={84}
        active={false}
        handlers={[handler('/', WrongQuestionSetPractisePopup, 'actionLinkCourseAD')]}
      >
        <Align right={16} top={150} />
      </CreamButton>
      <ComboSign y={380} />
      <BreakStage figures={5} />
      <node name="DebugInfo">
        <DebugSwitchVisible />
        <label name="LabelInfo" size={20} anchorX={0} anchorY={1} align="left" x={-376} y={640} />
      </node>
    </node>
    <node name="allEliminated" active={false}>
      {all}
      <FadesIn />
      <PadFitNodes padFitNode={[ref('Joy')]} />
      <ResultGround />
      <node name="Joy">
        <Party y={160} />
        {BUBBLES.map(([x, y, size]) => (
          <sprite picture="Texture/party/bubble" width={size} height={size} x={x} y={y}>
            <sprite picture="Texture/ui/star" width={size * 0.5} height={size * 0.5} />
          </sprite>
        ))}
        <figure name="Mung" source="Figures/levelComplete" animation="animation2" scale={1.8} y={-190} />
        <label text="全部消灭" size={120} color="#ff9a2e" outlineWidth={11} outlineColor="#ffffff" y={-300} />
        <GreenButton
          name="ButtonOK"
          text="确认"
          size={60}
          width={440}
          height={136}
          y={-470}
          handlers={[handler('/', WrongQuestionSetPractisePopup, 'onTapOK')]}
        />
      </node>
    </node>
  </node>
);
