import { Align, handler, Mask, ref, ScrollView, VirtualList } from '#engine';
import { BookPrintChapterPopup } from '#script/parents/workbooks/BookPrintChapterPopup';
import { CloseButton } from '../pieces/buttons.tsx';
import { Panel, Shade } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';
import { chapterRow } from '../pieces/study/workbooks.tsx';

const WIDTH = 560;

export default (
  <node name="BookPrintChapterPopup" width={768} height={1663}>
    <BookPrintChapterPopup listChapter={ref('fit/Body/Panel/List', VirtualList)} />
    <Shade />
    <PopupBody>
      <Panel width={660} height={880}>
        <label name="Title" text="选择章节" size={50} y={366} />
        <CloseButton name="Close" handlers={[handler('/', BookPrintChapterPopup, 'onTapClose')]} />
        <node name="List" width={WIDTH}>
          <Align top={140} bottom={54} centerX={0} />
          <ScrollView content={ref('view/content')} />
          <VirtualList item={chapterRow} render={handler('/', BookPrintChapterPopup, 'onListItemRender')} />
          <node name="view" width={WIDTH}>
            <Align top={0} bottom={0} />
            <Mask />
            <node name="content" width={WIDTH} />
          </node>
        </node>
      </Panel>
    </PopupBody>
  </node>
);
