import { travelRows } from '#curriculum';
import type { RobotManWarfarePopup } from '#script/battle/monsters/RobotManWarfarePopup';
import { PopupResPath } from '#script/data/paths';
import { travelTable } from '#script/data/TravelTable';
import { popup } from '../popup.tsx';

export default popup<RobotManWarfarePopup>({
  path: PopupResPath.RobotManWarfarePopup,
  view: 'RobotManWarfarePopup',
  below: [],
  before: () => travelTable.analysisTravelData(travelRows()),
  fill: (view) => view.initTravel(travelTable.getTravelByIdx(60)!, 'Texture/land-sea/creature-1'),
});
