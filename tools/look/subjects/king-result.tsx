import { PVPBattleResultPopup } from '#script/battle/king/PVPBattleResultPopup';
import popup from '../../../assets/resources/Prefabs/PVP/ResultView/PVPBattleResultPopup.tsx';
import { opened } from '../opened.tsx';

export default opened([popup], PVPBattleResultPopup, (view) => view.initUI(6, 2, 10, 10, 1, 6, true));
