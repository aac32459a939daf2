import { Align, Mask, Prefab, ref, ScrollView } from '#engine';
import { PadAlign, PadChange } from '#script/app/widgets/PadFitNodes';
import { WrongQuestionPreviewPopup } from '#script/book/WrongQuestionPreviewPopup';
import { CreamButton } from '../pieces/buttons.tsx';
import { PageGround } from '../pieces/pages.tsx';
import { numberedSheet } from '../pieces/study/book.tsx';

const BAR = { phone: 168, tablet: 120 };

/** Its text is coloured by whether there is such a page. */
function PageButton({ name, text, x }: { name: string; text: string; x: number }) {
  return <CreamButton name={name} text={text} textName="Content" size={46} width={300} height={104} x={x} />;
}

export default (
  <node name="WrongQuestionPreviewPopup" width={768} height={1663}>
    <WrongQuestionPreviewPopup
      ListPrefabItem={new Prefab('WrongQuestionPreviewListController', numberedSheet)}
      scrollView={ref('Center/PreviewList', ScrollView)}
    />
    <PageGround title="已消灭的错题" back="BackBtn" />
    <node name="Center" width={768}>
      <Align top={152} bottom={BAR.phone} centerX={0} />
      <PadAlign edges={{ bottom: BAR.tablet }} />
      <node name="PreviewList" width={768}>
        <Align top={0} bottom={0} />
        <ScrollView content={ref('view/content')} />
        <node name="view" width={768}>
          <Align top={0} bottom={0} />
          <Mask />
          <layout
            name="content"
            type="column"
            resize="container"
            width={768}
            spacingY={24}
            paddingTop={20}
            paddingBottom={40}
          />
        </node>
      </node>
    </node>
    <sprite name="Bottom" picture="Texture/ui/tray-tabs" width={768} height={BAR.phone}>
      <PadChange values={{ height: BAR.tablet }} />
      <Align bottom={0} centerX={0} />
      <node name="Buttons" y={8}>
        <PageButton name="BeforePage" text="上一页" x={-170} />
        <PageButton name="NextPage" text="下一页" x={170} />
      </node>
    </sprite>
  </node>
);
