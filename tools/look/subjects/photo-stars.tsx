import { Align } from '#engine';
import { Drawer, PhotoBars } from '../../../assets/resources/Prefabs/pieces/study/photo.tsx';
import { worksheet } from '../worksheet.tsx';

export default (
  <node name="ScanView">
    <Align left={0} right={0} top={0} bottom={0} />
    {worksheet()}
    <PhotoBars counts={{ right: 11, wrong: 2, unsure: 1 }} hint="您可点击图片上画圈的题目，并查看答案解析" />
    <Drawer name="Evaluate" tall={300}>
      <label text="您对练习助手的结果满意吗？" size={42} y={70} />
      {[1, 2, 3, 4, 5].map((star, i) => (
        <sprite
          name={`Star${star}`}
          picture="Texture/scan/star"
          color={i < 4 ? '#FCDA00' : '#E6E1D3'}
          x={(i - 2) * 122}
          y={-40}
        />
      ))}
    </Drawer>
  </node>
);
