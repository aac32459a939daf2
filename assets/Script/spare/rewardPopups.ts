import type { Label } from '#engine';
import { PopupBaseView } from '../app/popups/PopupBaseView.ts';

/** For diamonds that a child is given. */
export class RewardGemsPopup extends PopupBaseView {}

/** For a cup that a child has won. */
export class RewardTrophyPopup extends PopupBaseView {}

/** For coins that a former king is given. */
export class GoldCompensationPopup extends PopupBaseView {
  content!: Label;

  protected override start(): void {
    this.content.text = '由于您此前为王者段位，特此补偿!';
  }
}
