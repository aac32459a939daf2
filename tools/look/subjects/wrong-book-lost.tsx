import { PopupResPath } from '#script/data/paths';
import { withBook } from '../wrongBook.tsx';

/** There is no network. */
export default withBook(PopupResPath.WrongQuestionSetLisPopup, 'WrongQuestionSetListPopup', { isLost: true });
