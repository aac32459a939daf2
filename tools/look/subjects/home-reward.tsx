import { Align, Component } from '#engine';
import { PopupManager } from '#script/app/popups/PopupManager';
import { Grade } from '#script/data/grades';
import { PopupResPath } from '#script/data/paths';
import { OpenBoxPopup } from '#script/home/rewards/OpenBoxPopup';
import { travelsOf } from '#script/home/testing/climber';
import { homeMap } from '../map.tsx';

/** A treasure box of the map is opened. */
class Open extends Component {
  protected override start(): void {
    const travel = travelsOf(Grade.PrimarySchool1)[5]!;
    PopupManager.Instance.Popup(PopupResPath.OpenBoxPopup, OpenBoxPopup, (popup) =>
      popup?.updateData(travel),
    );
  }
}

export default (
  <node name="HomeReward">
    <Align left={0} right={0} top={0} bottom={0} />
    {homeMap(Grade.PrimarySchool1, 6)}
    <Open />
  </node>
);
