import {
  Align,
  BlockInput,
  Button,
  Figure,
  handler,
  Label,
  Prefab,
  RichText,
  ref,
  Sprite,
  ToggleGroup,
} from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PadAlign, PadChange, PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { Asker } from '#script/placement/flow/Asker';
import { PageRatingNew } from '#script/placement/flow/PageRatingNew';
import { PlacementBar } from '#script/placement/flow/PlacementBar';
import { CreamButton, GreenButton } from '../pieces/buttons.tsx';
import { Panel, Shade } from '../pieces/panels.tsx';
import {
  CHOICE,
  ChoiceTray,
  FIT,
  gradeChoice,
  HEADS,
  PlacementLand,
  Speech,
  StartChoice,
  TopBar,
  TRAY,
} from '../pieces/study/placement.tsx';

const all = <Align left={0} right={0} top={0} bottom={0} />;
const on = (method: Parameters<typeof handler<PageRatingNew>>[2]) => handler('/', PageRatingNew, method);

/** Where the bean greets, and where it stands behind the trays. */
const FEET = { phone: 600, tablet: 392 };
const STAND = { phone: TRAY + 2, tablet: TRAY * FIT + 2 };

/** Children of the same grade, those in front last. */
const CROWD = [
  [-190, -150, 1.4],
  [190, -150, 1.4],
  [-66, -138, 1.5],
  [66, -138, 1.5],
  [-272, -262, 1.65],
  [272, -262, 1.65],
  [-142, -276, 1.85],
  [142, -276, 1.85],
  [0, -284, 2.05],
] as const;

export default (
  <node name="PageRatingNew" width={768} height={1663}>
    {all}
    <BlockInput />
    <PageRatingNew
      topContainer={ref('topContainer')}
      asker={ref('/', Asker)}
      pages={['WelcomePopup', 'ChooseGrade', 'Encourage', 'ChooseStartPoint'].map((page) => ref(page))}
      gradeContainer={ref('ChooseGrade/bg-bottom/container/Grades')}
      exitPopup={ref('exitPopup')}
      pbGrade={new Prefab('RatingGradeItemNew', gradeChoice)}
      progressBar={ref('topContainer', PlacementBar)}
      gradeAndTermToggleContainer={ref('ChooseGrade/bg-bottom/container/Grades', ToggleGroup)}
      startPointToggleContainer={ref('ChooseStartPoint/bg-bottom/container/Starts', ToggleGroup)}
      gradeAndTermConfirmButton={ref('ChooseGrade/bg-bottom/ButtonOK', Button)}
      startPointButton={ref('ChooseStartPoint/bg-bottom/ButtonOK', Button)}
      btnReturn={ref('topContainer/btn-return')}
      btnLogin={ref('WelcomePopup/ButtonLogin')}
      lblEncourageAmount={ref('Encourage/bg-bottom/container/Amount', Label)}
      lblEncourageGrade={ref('Encourage/bg-bottom/container/Grade', RichText)}
      crowd={CROWD.map((_, i) => ref(`Encourage/bg-bottom/container/Crowd/${i}`, Sprite))}
      heads={HEADS}
    />
    <PlacementLand hills={{ bottom: FEET.phone - 30 }} onTablet={{ bottom: FEET.tablet - 30 }} />
    <Asker
      characterContainer={ref('characterContainer')}
      spCharacter={ref('characterContainer/spCharacter', Figure)}
      targetPosNode={ref('targetPos')}
      bubblesContainer={ref('bubblesContainer')}
      hills={ref('Land/Hills', Align)}
      hillsAside={STAND.phone - 80}
    />
    <PadChange of={Asker} values={{ hillsAside: STAND.tablet - 80 }} />
    <node name="characterContainer">
      <Align bottom={FEET.phone} centerX={-120} />
      <PadAlign edges={{ bottom: FEET.tablet }} />
      <figure name="spCharacter" source="Figures/ratingBean" animation="listen" scale={1.96} />
      <PadFitNodes padFitNode={[ref('spCharacter')]} fitScale={FIT} />
    </node>
    <node name="targetPos">
      <Align bottom={STAND.phone} centerX={-212} />
      <PadAlign edges={{ bottom: STAND.tablet }} />
    </node>
    <node name="bubblesContainer">
      {all}
      <Speech
        name="WelcomePopup"
        text={'见到你\n很开心！'}
        size={66}
        width={330}
        lines={2}
        x={-14}
        bottom={1070}
        onTablet={688}
      />
      <Speech name="ChooseGrade" text="你的年级是......" width={440} x={-122} bottom={1208} onTablet={736} />
      <Speech
        name="Encourage"
        text={'嗯嗯，\n我记住啦！'}
        width={360}
        lines={2}
        x={-122}
        bottom={1208}
        onTablet={736}
      />
      <Speech
        name="ChooseStartPoint"
        text={'我们从哪里\n开始练习呢？'}
        width={410}
        lines={2}
        x={-122}
        bottom={1208}
        onTablet={736}
      />
    </node>
    <node name="WelcomePopup">
      {all}
      <GreenButton
        name="ButtonStart"
        text="下一步"
        size={60}
        width={460}
        height={136}
        handlers={[on('onTapQuickStart')]}
      >
        <Align bottom={250} />
        <PadAlign edges={{ bottom: 150 }} />
      </GreenButton>
      <CreamButton name="ButtonLogin" text="登录" size={46} width={300} handlers={[on('onTapLogin')]}>
        <Align bottom={98} />
        <PadAlign edges={{ bottom: 28 }} />
      </CreamButton>
    </node>
    <node name="ChooseGrade">
      {all}
      <ChoiceTray onConfirm={on('onTapGradeConfirmButton')}>
        <layout
          name="Grades"
          type="grid"
          perLine={2}
          resize="container"
          width={2 * CHOICE.width + CHOICE.gap}
          spacingX={CHOICE.gap}
          spacingY={18}
          anchorY={1}
          y={-49}
        >
          <PadChange values={{ width: 2 * CHOICE.onTablet + CHOICE.gap }} />
          <ToggleGroup checkHandlers={[on('onGradeAndTermItemChecked')]} />
        </layout>
      </ChoiceTray>
    </node>
    <node name="Encourage">
      {all}
      <ChoiceTray>
        <node name="Crowd">
          <PadChange values={{ scaleX: 1.4, scaleY: 1.14 }} />
          {CROWD.map(([x, y, scale], i) => (
            <sprite
              name={`${i}`}
              picture={'Texture/heads/grade-1' as PicturePath}
              x={x}
              y={y}
              scale={scale}
            />
          ))}
        </node>
        <label text="已经有" size={54} y={-506} />
        <label name="Amount" text="10,000+" size={150} color="#ff8a1e" y={-628} />
        <richtext name="Grade" text="" size={48} y={-776} />
      </ChoiceTray>
    </node>
    <node name="ChooseStartPoint">
      {all}
      <ChoiceTray onConfirm={on('onTapStartPointConfirmButton')}>
        <node name="Starts">
          <ToggleGroup checkHandlers={[on('onStartPointItemChecked')]} />
          <StartChoice name="ButtonRatingTest" kind="suits" text={'从适合我的\n开始'} advised y={-214} />
          <StartChoice name="ButtonSkip" kind="basic" text={'从最基础的\n开始'} y={-574} />
        </node>
      </ChoiceTray>
    </node>
    <TopBar onReturn={on('onTapReturn')} onClose={on('onTapClose')} />
    <node name="exitPopup" active={false}>
      {all}
      <Shade opacity={255} />
      <PadFitNodes padFitNode={[ref('Panel')]} fitScale={0.85} />
      <Panel width={640} height={560}>
        <sprite name="ip" picture="Texture/dialog/mung-sad" scale={1.2}>
          <Align top={-222} />
        </sprite>
        <label
          text={'只需要不到一分钟时间，\n就能帮助我更好地了解\n小朋友情况，确定要离开吗？'}
          size={40}
          lineHeight={62}
          wrap={560}
          y={70}
        />
        <CreamButton
          name="ButtonLeave"
          text="残忍离开"
          width={270}
          x={-150}
          y={-170}
          handlers={[on('onTapLeave')]}
        />
        <GreenButton
          name="ButtonContinue"
          text="继续填写"
          width={270}
          x={150}
          y={-170}
          handlers={[on('onTapContinue')]}
        />
      </Panel>
    </node>
  </node>
);
