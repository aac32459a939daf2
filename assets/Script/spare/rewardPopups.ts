import { PopupBaseView } from '../app/popups/PopupBaseView.ts';

/** For diamonds that a child is given. */
export class RewardGemsPopup extends PopupBaseView {}

/** For a cup that a child has won. */
export class RewardTrophyPopup extends PopupBaseView {}
