import { PopupResPath } from '#script/data/paths';
import { withBook } from '../wrongBook.tsx';

export default withBook(PopupResPath.WrongQuestionSetLisPopup, 'WrongQuestionSetListPopup', {
  hasOffer: true,
});
