import { PopupResPath } from '#script/data/paths';
import { LocalDataManager } from '#script/data/storage/LocalDataManager';
import { forParents } from '../forParents.tsx';

export default forParents(PopupResPath.PageBookPrint, 'PageBookPrint', () => {
  LocalDataManager.Instance.setSingleValue('BookPrintLastChoose', '1-1');
});
