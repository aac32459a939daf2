import { Button, handler, Label, ref, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { BookPrintListItemGradeIcon } from '#script/parents/workbooks/BookPrintListItemGradeIcon';
import { BookPrintListItemHorizontalChapter } from '#script/parents/workbooks/BookPrintListItemHorizontalChapter';
import { BookPrintListItemKnowledgePoint } from '#script/parents/workbooks/BookPrintListItemKnowledgePoint';
import { BookPrintListItemSwitchChapter } from '#script/parents/workbooks/BookPrintListItemSwitchChapter';
import { BookPrintListItemTerm } from '#script/parents/workbooks/BookPrintListItemTerm';
import { BlueButton } from '../buttons.tsx';
import { CARD_WIDTH, Line, TYPE } from './parents.tsx';

/** Grounds of what can be chosen: another one, and the chosen. */
const FIELDS: PicturePath[] = ['Texture/study/field', 'Texture/study/field-on'];

export const chapterTab = (
  <node name="BookPrintListItemHorizontalChapter" width={246} height={100}>
    <BookPrintListItemHorizontalChapter
      title={ref('Label', Label)}
      spriteBg={ref('bg', Sprite)}
      spriteFrameBg={FIELDS}
    />
    <Button handlers={[handler('/', BookPrintListItemHorizontalChapter, 'onTap')]} />
    <sprite name="bg" picture={FIELDS[0]} width={232} height={80} />
    <Line name="Label" size={34} width={204} />
  </node>
);

export const chapterRow = (
  <node name="BookPrintListItemSwitchChapter" width={560} height={112}>
    <BookPrintListItemSwitchChapter
      imgBg={ref('bg', Sprite)}
      sfBgs={FIELDS}
      lblChapterName={ref('Label', Label)}
    />
    <Button handlers={[handler('/', BookPrintListItemSwitchChapter, 'onTap')]} />
    <sprite name="bg" picture={FIELDS[0]} width={548} height={96} />
    <Line name="Label" size={40} width={510} />
  </node>
);

export const sheetRow = (
  <node name="BookPrintListItemKnowledgePoint" width={CARD_WIDTH} height={158}>
    <BookPrintListItemKnowledgePoint lblTile={ref('Title', Label)} lblDesc={ref('Desc', Label)} />
    <sprite picture="Texture/study/sheet" x={-292} scale={1.06} angle={2} />
    <label name="Title" size={38} color={TYPE.text} anchorX={0} x={-222} y={24} />
    <label name="Desc" size={29} color={TYPE.quiet} anchorX={0} x={-222} y={-26} />
    <BlueButton
      name="Preview"
      text="预览"
      size={40}
      width={156}
      height={94}
      x={262}
      handlers={[handler('/', BookPrintListItemKnowledgePoint, 'onTapPreview')]}
    />
    <sprite picture="Texture/ui/row-line" width={660} height={3} y={-78} />
  </node>
);

export const gradeIcon = (
  <node name="BookPrintListItemGradeIcon" width={180} height={226}>
    <BookPrintListItemGradeIcon
      waitToOpen={ref('waitToOpen')}
      spriteFrameHeadIcons={[0, 1, 2, 3, 4, 5, 6].map(
        (grade) => `Texture/heads/grade-${grade}` as PicturePath,
      )}
      spriteFrameSelectState={FIELDS}
    />
    <Button handlers={[handler('/', BookPrintListItemGradeIcon, 'onTap')]} />
    <sprite name="bg" picture={FIELDS[0]} width={168} height={210} />
    <sprite name="icon" picture="Texture/heads/grade-0" y={24} />
    <label name="Label" size={34} y={-74} />
    <sprite name="waitToOpen" picture="Texture/rating/tag" width={128} height={50} x={14} y={92}>
      <label text="敬请期待" size={26} color="#ffffff" y={3} />
    </sprite>
  </node>
);

export const termButton = (
  <node name="BookPrintListItemTerm" width={360} height={104}>
    <BookPrintListItemTerm spriteFrameSelectState={FIELDS} />
    <Button handlers={[handler('/', BookPrintListItemTerm, 'onTap')]} />
    <sprite name="bg" picture={FIELDS[0]} width={340} height={92} />
    <label name="Label" size={40} />
  </node>
);
