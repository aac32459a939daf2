import { VideoADModel } from '#script/activity/ads/ADModel';
import { CompoundADManager } from '#script/activity/CompoundADManager';
import { PopupResPath } from '#script/data/paths';
import { forParents } from '../forParents.tsx';

const film = (file: string, title: string, describe: string) =>
  new VideoADModel({
    adId: file,
    name: title,
    configKey: 'CompoundADVideo',
    channel: 'look',
    configValue: { title, describe, videoImageUrl: [{ url: `/films/${file}.png` }] },
  });

/** With films that the operators have put up. */
export default forParents(PopupResPath.PageParentsCenter, 'PageParentsCenter', () => {
  CompoundADManager.Instance.videoADModels = [
    film('makingTen', '凑十法计算', '9加4，先凑成10'),
    film('tensAndOnes', '几个十和几个一', '35和53，一样吗？'),
  ];
});
