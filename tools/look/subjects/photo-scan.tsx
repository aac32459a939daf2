import { Align } from '#engine';
import { TileButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { tablet } from '../../../assets/resources/Prefabs/pieces/level/kit.tsx';
import { worksheet } from '../worksheet.tsx';

export default (
  <node name="ScanView">
    <Align left={0} right={0} top={0} bottom={0} />
    {worksheet(false)}
    <sprite name="ScanAction" picture="Texture/scan/beam" y={60} />
    <node width={84} height={84}>
      <Align left={28} top={tablet ? 26 : 52} />
      <TileButton name="BackBtn" sign="back" />
    </node>
    <sprite name="loading" picture="Texture/ui/toast" width={300} height={92}>
      <Align bottom={tablet ? 70 : 190} />
      <label text="扫描中..." size={42} color="#ffffff" />
    </sprite>
  </node>
);
