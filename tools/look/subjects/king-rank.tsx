import { Align, Component } from '#engine';
import { RankView } from '#script/battle/king/RankView';
import { PVPModel } from '#script/user/progress/PVPModel';
import battle from '../../../assets/resources/Prefabs/PVP/Popup/PVPBattlePopup.tsx';
import rank from '../../../assets/resources/Prefabs/PVP/ResultView/View_victory01.tsx';

const gold = Object.assign(new PVPModel(), { BigDan: 'Gold', DanLevel: 4, DanStar: 1 });

class Win extends Component {
  protected override onLoad(): void {
    this.node.getComponentInChildren(RankView)?.show(gold, 2, 'victory');
  }
}

export default (
  <node name="Look">
    <Align left={0} right={0} top={0} bottom={0} />
    {battle}
    {rank}
    <Win />
  </node>
);
