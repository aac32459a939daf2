import { Align } from '#engine';
import {
  Asking,
  CHOICE,
  ChoiceTray,
  GradeChoice,
  PlacementBar,
  PlacementLand,
  STAND,
} from '../../../assets/resources/Prefabs/pieces/study/placement.tsx';

const GRADES = ['一年级', '二年级', '三年级'];

export default (
  <node name="ChooseGrade">
    <Align left={0} right={0} top={0} bottom={0} />
    <PlacementLand horizon={STAND + 120} />
    <Asking animation="listen" text="你的年级是......" />
    <ChoiceTray confirm>
      <GradeChoice grade={0} text="幼儿园" x={-CHOICE.step} y={-132} />
      {GRADES.flatMap((name, i) =>
        ([1, 2] as const).map((term) => (
          <GradeChoice
            grade={i + 1}
            term={term}
            text={`${name}${term === 1 ? '上学期' : '下学期'}`}
            chosen={i === 0 && term === 2}
            x={term === 1 ? -CHOICE.step : CHOICE.step}
            y={-132 - (i + 1) * 184}
          />
        )),
      )}
    </ChoiceTray>
    <PlacementBar progress={0.5} />
  </node>
);
