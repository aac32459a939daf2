import { Align, BlockInput, Figure, ref } from '#engine';
import { CloudLoading } from '#script/app/popups/CloudLoading';

export default (
  <node name="CloudLoading" width={768} height={1663}>
    <Align left={0} right={0} top={0} bottom={0} />
    <BlockInput />
    <CloudLoading spCloud={ref('clouds', Figure)} />
    <figure name="clouds" source="Figures/clouds" />
  </node>
);
