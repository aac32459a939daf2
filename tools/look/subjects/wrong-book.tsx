import { Align } from '#engine';
import { tablet } from '../../../assets/resources/Prefabs/pieces/level/kit.tsx';
import { PageGround } from '../../../assets/resources/Prefabs/pieces/pages.tsx';
import { GradeTab, OpenBanner, SolvedRow } from '../../../assets/resources/Prefabs/pieces/study/book.tsx';

const ROWS: [text: string, count: number][] = [
  ['口算册', 6],
  ['10以内的加减法', 4],
  ['凑十法计算', 12],
  ['20以内进位加法', 8],
  ['20以内退位减法', 5],
  ['认识钟表', 3],
  ['100以内的加减法', 9],
];

export default (
  <node name="WrongQuestionSetListPopup" width={768} height={1663}>
    <PageGround title="错题本" />
    <OpenBanner />
    <sprite name="Bottom" picture="Texture/ui/row" width={704}>
      <Align top={tablet ? 400 : 506} bottom={tablet ? 24 : 40} />
      <node width={704} height={70}>
        <Align top={20} />
        <label name="Title" text="已消灭的错题" size={46} anchorX={0} x={-318} />
      </node>
      <mask name="Grades" width={680} height={120}>
        <Align top={92} />
        <GradeTab text="幼儿园" picture="Texture/heads/grade-0" x={-218} />
        <GradeTab text="一年级" picture="Texture/heads/grade-1" x={0} chosen />
        <GradeTab text="口算册" picture="Texture/study/sheet" x={218} />
      </mask>
      <mask name="QuestionList" width={690}>
        <Align top={220} bottom={24} />
        <node width={640} height={2}>
          <Align top={0} />
          {ROWS.map(([text, count], i) => (
            <SolvedRow text={text} count={count} y={-64 - i * 130} />
          ))}
        </node>
      </mask>
    </sprite>
  </node>
);
