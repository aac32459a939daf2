import { Align, type Children, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { BlueButton, OrangeButton } from '../buttons.tsx';
import { tablet } from '../level/kit.tsx';

const GREY = '#9b8672';

/** Questions that wait to be solved float about as soap bubbles: each right answer pops one. */
function QuestionBubble({ size, ...place }: NodeProps & { size: number }) {
  return (
    <sprite picture="Texture/party/bubble" width={size} height={size} {...place}>
      <label text="?" size={size * 0.52} color="#ff8a1e" outlineWidth={size * 0.05} outlineColor="#ffffff" />
    </sprite>
  );
}

/** The questions to be solved once more, and the way to them. */
export function OpenBanner() {
  return (
    <sprite name="Wrong" picture="Texture/ui/panel" width={704} height={tablet ? 236 : 316}>
      <Align top={tablet ? 140 : 166} centerX={0} />
      <node name="Scene" scale={tablet ? 0.74 : 1} x={tablet ? -196 : -186} y={tablet ? 6 : 5}>
        <sprite picture="Texture/study/air" width={tablet ? 330 : 300} height={248} />
        <QuestionBubble size={102} x={88} y={58} />
        <QuestionBubble size={70} x={-104} y={78} />
        <figure name="Mung" source="Figures/mascot" animation="point" x={-30} y={-108} scale={0.82} />
        <QuestionBubble size={64} x={104} y={-38} />
      </node>
      <label name="Title" text="需要消灭的错题" size={tablet ? 44 : 46} x={160} y={tablet ? 52 : 74} />
      <OrangeButton
        name="GoBtn"
        text="立即消灭"
        size={54}
        width={324}
        height={tablet ? 112 : 128}
        x={160}
        y={tablet ? -38 : -44}
      />
    </sprite>
  );
}

/** A grade with solved questions. */
export function GradeTab({
  text,
  picture,
  chosen = false,
  ...place
}: NodeProps & { text: string; picture: PicturePath; chosen?: boolean }) {
  return (
    <sprite
      name="GradeListItem"
      picture={chosen ? 'Texture/study/grade-tab-on' : 'Texture/study/grade-tab'}
      width={206}
      height={92}
      {...place}
    >
      <sprite name="Head" picture={picture} x={-62} y={8} scale={0.52} />
      <label
        name="GradeLabel"
        text={text}
        size={38}
        x={30}
        y={4}
        color={chosen ? '#C65F00' : '#65BAE9'}
        outlineWidth={chosen ? 3 : 0}
        outlineColor="#FFF3C4"
      />
    </sprite>
  );
}

/** A knowledge point with its solved questions. */
export function SolvedRow({ text, count, ...place }: NodeProps & { text: string; count: number }) {
  return (
    <node name="WrongQuestionSetListItem" width={640} height={126} {...place}>
      <sprite name="Done" picture="Texture/party/right" width={76} height={76} x={-268}>
        <sprite picture="Texture/party/tick" width={48} height={38} y={3} />
      </sprite>
      <label
        name="ChapterName"
        text={text}
        size={42}
        width={340}
        height={56}
        shrink
        align="left"
        anchorX={0}
        x={-212}
        y={22}
      />
      <label
        name="LabelWrongCount"
        text={`共${count}道`}
        size={32}
        color={GREY}
        anchorX={0}
        x={-212}
        y={-28}
      />
      <BlueButton name="LookBtn" text="查看" size={42} width={164} height={98} x={232} />
      <sprite picture="Texture/ui/row-line" width={640} height={3} y={-64} />
    </node>
  );
}

/** A question with its number; as high as the question is. */
export function NumberedSheet({
  number,
  tall,
  children,
  ...place
}: NodeProps & { number: number; tall: number; children: Children }) {
  return (
    <sprite name="Question" picture="Texture/ui/row" width={696} height={tall} {...place}>
      {children}
      <sprite name="Number" picture="Texture/art/counter" width={62} height={62}>
        <Align left={16} top={14} />
        <label
          name="IndexNum"
          text={`${number}`}
          size={38}
          color="#ffffff"
          outlineWidth={3}
          outlineColor="#d9701a"
          y={2}
        />
      </sprite>
    </sprite>
  );
}

/** In place of a list that has nothing to show. */
export function NothingHere({ picture, text, ...place }: NodeProps & { picture: PicturePath; text: string }) {
  return (
    <node scale={tablet ? 0.8 : 1.1} {...place}>
      <sprite picture="Texture/study/air" width={520} height={430} y={110} />
      <sprite picture={picture} y={96} scale={1.3} />
      <label name="Text" text={text} size={48} lineHeight={70} color={GREY} y={-190} />
    </node>
  );
}
