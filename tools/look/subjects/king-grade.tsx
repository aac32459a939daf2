import { ConfirmTheGradePopup } from '#script/battle/season/ConfirmTheGradePopup';
import confirm from '../../../assets/resources/Prefabs/PVP/Popup/ConfirmTheGradePopup.tsx';
import { opened } from '../opened.tsx';

export default opened([confirm], ConfirmTheGradePopup, (popup) => popup.chioceGradeinit(2));
