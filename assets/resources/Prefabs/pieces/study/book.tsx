import { Align, Button, type Children, handler, Label, type NodeProps, ref, Sprite } from '#engine';
import { PadAlign, PadChange } from '#script/app/widgets/PadFitNodes';
import { GradeListItem } from '#script/book/GradeListItem';
import { WrongQuestionPreviewListController } from '#script/book/WrongQuestionPreviewListController';
import { WrongQuestionSetListItem } from '#script/book/WrongQuestionSetListItem';
import { SceneFit } from '#script/question/frame/level/SceneFit';
import { BlueButton, OrangeButton } from '../buttons.tsx';
import { littlePictures } from '../question/littlePictures.tsx';

const GREY = '#9b8672';

/** Questions that wait to be solved float about as soap bubbles. */
export function QuestionBubble({ size, ...place }: NodeProps & { size: number }) {
  return (
    <sprite picture="Texture/party/bubble" width={size} height={size} {...place}>
      <label text="?" size={size * 0.52} color="#ff8a1e" outlineWidth={size * 0.05} outlineColor="#ffffff" />
    </sprite>
  );
}

/** The questions to be solved once more, and the way to them. */
export function OpenBanner() {
  return (
    <sprite name="Wrong" picture="Texture/ui/panel" width={704} height={316}>
      <Align top={166} centerX={0} />
      <PadChange values={{ height: 236 }} />
      <PadAlign edges={{ top: 140 }} />
      <node name="Scene" x={-186} y={5}>
        <PadChange values={{ scale: 0.74 }} />
        <sprite picture="Texture/study/air" width={300} height={248} />
        <QuestionBubble size={102} x={88} y={58} />
        <QuestionBubble size={70} x={-104} y={78} />
        <figure name="Mung" source="Figures/mascot" animation="point" x={-30} y={-108} scale={0.82} />
        <QuestionBubble size={64} x={104} y={-38} />
      </node>
      <node x={160}>
        <PadChange values={{ scale: 0.86 }} />
        <label name="Title" text="需要消灭的错题" size={46} y={74} />
        <OrangeButton name="GoBtn" text="立即消灭" size={54} width={324} height={128} y={-44} />
      </node>
    </sprite>
  );
}

/** A grade with solved questions. */
export const gradeTab = (
  <node name="GradeListItem" width={206} height={92}>
    <GradeListItem
      GradeLabel={ref('GradeLabel', Label)}
      BtnBgSprite={ref('Bg', Sprite)}
      BgSpriteFrames={['Texture/study/grade-tab-on', 'Texture/study/grade-tab']}
      head={ref('Head', Sprite)}
      heads={[
        'Texture/heads/grade-0',
        'Texture/heads/grade-1',
        'Texture/heads/grade-2',
        'Texture/heads/grade-3',
      ]}
      workbook="Texture/study/sheet"
    />
    <Button handlers={[handler('/', GradeListItem, 'onBtnClicked')]} />
    <sprite name="Bg" picture="Texture/study/grade-tab" width={206} height={92} />
    <sprite name="Head" x={-62} y={8} scale={0.52} />
    <label name="GradeLabel" size={38} x={30} y={4} outlineColor="#FFF3C4" />
  </node>
);

/** A knowledge point with its solved questions. */
export const solvedRow = (
  <node name="WrongQuestionSetListItem" width={640} height={130}>
    <WrongQuestionSetListItem />
    <sprite name="Done" picture="Texture/party/right" width={76} height={76} x={-268}>
      <sprite picture="Texture/party/tick" width={48} height={38} y={3} />
    </sprite>
    <label
      name="ChapterName"
      size={42}
      width={340}
      height={56}
      shrink
      align="left"
      anchorX={0}
      x={-212}
      y={22}
    />
    <label name="LabelWrongCount" size={32} color={GREY} anchorX={0} x={-212} y={-28} />
    <BlueButton name="LookBtn" text="查看" size={42} width={164} height={98} x={232} />
    <sprite picture="Texture/ui/row-line" width={640} height={3} y={-64} />
  </node>
);

/** A question with its number; as high as the question is. */
export const numberedSheet = (
  <sprite name="Question" picture="Texture/ui/row" width={696} height={176}>
    <WrongQuestionPreviewListController
      IndexNum={ref('Number/IndexNum', Label)}
      topicContainer={ref('Container')}
      element_prefabs={littlePictures}
    />
    <node name="Container" />
    <sprite name="Number" picture="Texture/art/counter" width={56} height={56}>
      <Align left={10} top={10} />
      <label name="IndexNum" size={34} color="#ffffff" outlineWidth={3} outlineColor="#d9701a" y={2} />
    </sprite>
  </sprite>
);

/** In place of a list that has nothing to show: somebody on the meadow, who says so. */
export function NothingHere({ text, children, ...place }: NodeProps & { text: string; children: Children }) {
  return (
    <node {...place}>
      <SceneFit above={800} below={190} width={640} largest={1.1} spare={1} />
      <sprite name="Says" picture="Texture/ui/panel" width={600} height={240} y={680}>
        <label name="Text" text={text} size={54} lineHeight={78} y={8} />
      </sprite>
      {children}
    </node>
  );
}
