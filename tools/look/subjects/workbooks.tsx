import { workbookRows } from '#curriculum/packaged/workbooks';
import { CfgBookPrints } from '#script/data/config/configs';
import { PopupResPath } from '#script/data/paths';
import { LocalDataManager } from '#script/data/storage/LocalDataManager';
import { forParents } from '../forParents.tsx';

export default forParents(PopupResPath.PageBookPrint, 'PageBookPrint', () => {
  for (const row of workbookRows()) CfgBookPrints[row.id] = { ...row };
  LocalDataManager.Instance.setSingleValue('BookPrintLastChoose', '1-1');
});
