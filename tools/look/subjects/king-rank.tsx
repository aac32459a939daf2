import { RankView } from '#script/battle/king/RankView';
import { PVPModel } from '#script/user/progress/PVPModel';
import battle from '../../../assets/resources/Prefabs/PVP/Popup/PVPBattlePopup.tsx';
import rank from '../../../assets/resources/Prefabs/PVP/ResultView/View_victory01.tsx';
import { opened } from '../opened.tsx';

const gold = Object.assign(new PVPModel(), { BigDan: 'Gold', DanLevel: 4, DanStar: 1 });

export default opened([battle, rank], RankView, (view) => view.show(gold, 2, 'victory'));
