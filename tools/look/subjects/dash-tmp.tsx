import { Component } from '#engine';
import { UIUtils } from '#script/data/UIUtils';

class Frame extends Component {
  protected override onLoad(): void {
    UIUtils.drawDashFrame(this.node);
  }
}
export default (
  <node>
    <sprite picture="Texture/backdrop/ground" width={700} height={700} />
    <node width={500} height={220} y={150}><Frame /></node>
    <node width={100} height={100} y={-100} anchorX={0}><Frame /></node>
    <node width={60} height={12} y={-250}><Frame /></node>
  </node>
);
