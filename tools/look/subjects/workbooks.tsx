import { Align } from '#engine';
import { TileButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import {
  Card,
  Column,
  PageHead,
  Pick,
  QuietGround,
  SheetRow,
  TYPE,
} from '../../../assets/resources/Prefabs/pieces/study/parents.tsx';

const SHEETS: [title: string, pages: number][] = [
  ['9加几', 8],
  ['8、7、6加几', 12],
  ['5、4、3、2加几', 6],
  ['20以内进位加法', 12],
  ['连加', 5],
  ['填未知数', 9],
  ['看图列式', 4],
  ['综合练习', 10],
];

export const workbooks = (
  <node name="PageBookPrint">
    <Align left={0} right={0} top={0} bottom={0} />
    <QuietGround />
    <PageHead title="口算册">
      <sprite name="btnChooseGrade" picture="Texture/ui/pill" width={216} height={84} x={258}>
        <label name="Label" text="一年级上" size={36} color={TYPE.text} x={-16} y={3} />
        <sprite picture="Texture/ui/arrow-down" x={78} y={2} scale={0.8} />
      </sprite>
    </PageHead>
    <node name="Chapters" width={768} height={100}>
      <Align top={160} centerX={0} />
      <mask width={624} height={100} x={-44}>
        <Pick text="10以内数的认识" width={230} x={-190} />
        <Pick text="20以内进位加法" width={230} x={50} chosen />
        <Pick text="认识图形" width={230} x={290} />
      </mask>
      <TileButton name="SwitchChapter" sign="menu" x={322} />
    </node>
    <Column top={272}>
      <Card>
        {SHEETS.flatMap(([title, pages], i) => [
          i > 0 && <sprite picture="Texture/ui/row-line" width={660} height={3} />,
          <SheetRow title={title} pages={pages} />,
        ])}
      </Card>
    </Column>
  </node>
);

export default workbooks;
