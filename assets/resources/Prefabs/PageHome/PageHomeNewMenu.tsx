import { Align, Button, handler, Label, Layout, type NodeProps, ref, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PadAlign, PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { Grade } from '#script/data/grades';
import { type GradeImg, PageHomeNewMenu } from '#script/home/menu/PageHomeNewMenu';
import { CommonGold } from '#script/user/widgets/CommonGold';

const gradeImgs: GradeImg[] = [
  { grade: Grade.Preschool, img: 'Texture/home/land-farm', name: '幼儿园' },
  { grade: Grade.PrimarySchool1, img: 'Texture/home/land-sea', name: '一年级' },
  { grade: Grade.PrimarySchool2, img: 'Texture/home/land-peaks', name: '二年级' },
  { grade: Grade.PrimarySchool3, img: 'Texture/home/land-stars', name: '三年级' },
];

const TOOLS: [name: string, text: string, picture: PicturePath][] = [
  ['KonwledgeVideo', '讲解', 'Texture/home/tool-video'],
  ['WrongQuestionSet', '错题', 'Texture/home/tool-wrong'],
  ['BookPrint', '打印', 'Texture/home/tool-print'],
  ['Photograph', '拍照', 'Texture/home/tool-photo'],
];
/** Of a tool: no finger needs more, and the smallest type is still read. */
const TOOL = { width: 104, height: 112 };
/** On a tablet everything is as large to the eye, and leaves the map its room. */
const ON_TABLET = 0.66;

function Activity({
  picture,
  onTap,
  ...place
}: NodeProps & { picture: PicturePath; onTap: 'onClickActivity' | 'onClickActivitySaveBird' }) {
  return (
    <sprite picture="Texture/home/round" active={false} {...place}>
      <Button handlers={[handler('/', PageHomeNewMenu, onTap)]} />
      <sprite picture={picture} y={6} />
    </sprite>
  );
}

/** Left: where the child is and what helps it to learn. Right: what it has earned. Below: what is practised here. */
export default (
  <node name="PageHomeNewMenu">
    <Align left={0} right={0} top={0} bottom={0} />
    <PageHomeNewMenu
      flameImg={ref('Right/Flame/Icon', Sprite)}
      flameTxt={ref('Right/Flame/Days', Label)}
      flameImgGray="Texture/home/flame-unlit"
      flameImgLight="Texture/home/flame"
      flameNode={ref('Right/Flame')}
      btnGrade={ref('LeftBtnController/Grade', Button)}
      gradeImgs={gradeImgs}
      btnActivityBear={ref('Right/ActivityBear', Button)}
      btnActivitySaveBird={ref('Right/ActivitySaveBird', Button)}
      goldNode={ref('Right/Gold')}
      tools={ref('LeftBtnController/Tools')}
      wrongSetRedDot={ref('LeftBtnController/Tools/WrongQuestionSet/RedDot')}
    />
    <PadFitNodes
      padFitNode={[
        ref('LeftBtnController/Grade'),
        ref('LeftBtnController/Tools'),
        ref('LeftBtnController/TopBg'),
        ref('Right'),
      ]}
      fitScale={ON_TABLET}
    />
    <node name="LeftBtnController">
      <Align left={0} right={0} top={0} bottom={0} />
      <sprite name="Grade" picture="Texture/ui/pill" width={240} height={96}>
        <Align left={16} top={44} />
        <PadAlign edges={{ top: 20 }} />
        <Button handlers={[handler('/', PageHomeNewMenu, 'onClickGrade')]} />
        <sprite name="grade_txt" x={-70} y={4} />
        <label name="grade_name" size={40} x={18} y={3} />
        <sprite picture="Texture/ui/arrow-down" x={92} y={3} scale={0.9} />
      </sprite>
      <sprite name="Tools" picture="Texture/ui/pill" width={224} height={248}>
        <Align left={16} top={152} />
        <PadAlign edges={{ top: 94 }} />
        <Layout
          type="grid"
          resize="container"
          perLine={2}
          paddingLeft={8}
          paddingRight={8}
          paddingTop={8}
          paddingBottom={16}
        />
        {TOOLS.map(([name, text, picture]) => (
          <node name={name} {...TOOL}>
            <Button />
            <sprite picture={picture} y={18} />
            <label text={text} size={34} y={-34} color="#7c6248" />
            {name === 'WrongQuestionSet' && (
              <sprite name="RedDot" picture="Texture/ui/badge-dot" x={30} y={40} active={false} />
            )}
          </node>
        ))}
      </sprite>
      <sprite name="TopBg" picture="Texture/home/ear" width={460} height={136}>
        <Align centerX={0} bottom={130} />
        <PadAlign edges={{ bottom: 94 }} />
        <label name="KnowledgeContent" size={38} width={330} height={60} shrink x={-34} y={18} />
        <node name="KnowledgeBtn" width={460} height={110} y={13}>
          <Button />
          <sprite picture="Texture/home/list" x={176} y={5} />
        </node>
      </sprite>
    </node>
    <node name="Right" width={370} height={340}>
      <Align right={16} top={44} />
      <PadAlign edges={{ top: 20 }} />
      <sprite name="Flame" picture="Texture/ui/pill" width={136} height={96} x={-117} y={122}>
        <Button handlers={[handler('/', PageHomeNewMenu, 'onClickFlame')]} />
        <sprite name="Icon" picture="Texture/home/flame-unlit" x={-30} y={5} />
        <label name="Days" size={44} x={28} y={3} />
      </sprite>
      <sprite name="Gold" picture="Texture/ui/pill" width={212} height={96} x={79} y={122}>
        <CommonGold labelGold={ref('Label', Label)} reffer="pagePVE" />
        <Button handlers={[handler('.', CommonGold, 'onTapGold')]} />
        <sprite picture="Texture/ui/coin" x={-62} y={4} scale={0.84} />
        <label name="Label" size={44} width={120} height={60} shrink x={34} y={3} />
      </sprite>
      <Activity
        name="ActivityBear"
        picture="Texture/home/activity-bear"
        onTap="onClickActivity"
        x={134}
        y={8}
      />
      <Activity
        name="ActivitySaveBird"
        picture="Texture/home/activity-bird"
        onTap="onClickActivitySaveBird"
        x={134}
        y={-106}
      />
    </node>
  </node>
);
