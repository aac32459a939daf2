import { PopupResPath } from '#script/data/paths';
import { services } from '#script/data/services';
import { forParents } from '../forParents.tsx';

/** While coins can be had for signing in. */
const prepare = () =>
  void Object.assign(services.CompoundADManager, {
    curentSignActivityID: () => 'look',
    hasUnCheckSign: () => true,
  });

export default forParents(PopupResPath.PageParentsCenter, 'PageParentsCenter', prepare);
