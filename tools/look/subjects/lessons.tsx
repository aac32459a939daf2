import { PopupResPath } from '#script/data/paths';
import { forParents } from '../forParents.tsx';

export default forParents(PopupResPath.TeachingVideoList, 'TeachingVideoList');
