import { Align } from '#engine';
import { TileButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { Drawer, PhotoBars } from '../../../assets/resources/Prefabs/pieces/study/photo.tsx';
import { worksheet } from '../worksheet.tsx';

export default (
  <node name="ScanView">
    <Align left={0} right={0} top={0} bottom={0} />
    {worksheet()}
    <PhotoBars counts={{ right: 11, wrong: 2, unsure: 1 }} hint="您可点击图片上画圈的题目，并查看答案解析" />
    <Drawer name="errorAnalyzing" tall={440}>
      <sprite name="Exercise" picture="Texture/ui/field" width={330} height={116} x={-170} y={120}>
        <label text="7+6=" size={50} color="#3c3835" x={-26} />
        <label text="14" size={54} color="#3a63a8" x={70} />
      </sprite>
      <label text="正确答案" size={46} anchorX={0} x={-334} y={16} />
      <label
        name="Label"
        text={'7+6=13\n先把6分成3和3，7加3得10，再加3得13。'}
        size={36}
        lineHeight={56}
        color="#7c6248"
        wrap={670}
        align="left"
        y={-86}
      />
      <TileButton name="Close" sign="close" x={314} y={150} />
    </Drawer>
  </node>
);
