import { Align } from '#engine';
import { PhotoBars } from '../../../assets/resources/Prefabs/pieces/study/photo.tsx';
import { worksheet } from '../worksheet.tsx';

export default (
  <node name="ScanView">
    <Align left={0} right={0} top={0} bottom={0} />
    {worksheet()}
    <PhotoBars counts={{ right: 11, wrong: 2, unsure: 1 }} hint="您可点击图片上画圈的题目，并查看答案解析" />
  </node>
);
