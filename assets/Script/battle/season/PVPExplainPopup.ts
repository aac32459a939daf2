import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';

/** The rules of the ladder. */
export class PVPExplainPopup extends PopupBaseView {}
