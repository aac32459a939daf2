import { assets } from '#engine/assets/index';
import { QZLog } from '../log/QZLog.ts';
import type { AdMaterials } from '../managers.ts';
import { services } from '../services.ts';

/** How an operations ad is drawn; the first two as a still picture. */
export const AdAniType = { None: '0', Picture: '1', FrameAni: '2', SkelAni: '3' } as const;

async function loadPicture(url: string | undefined): Promise<void> {
  if (url) await services.loadAndGetRemoteSpriteFrame?.(url);
}

export function loadStaticImage(ad: AdMaterials): Promise<void> {
  return loadPicture(ad.imageUrl);
}

export async function loadFrames(ad: AdMaterials): Promise<void> {
  if (ad.frameInterval <= 0) {
    QZLog.warn('UserCenter', 'frame animation without interval', ad.frameInterval);
    return Promise.reject();
  }
  await Promise.all(ad.ad_material.map(({ url }) => loadPicture(url)));
}

export async function loadSkeleton(ad: AdMaterials): Promise<void> {
  const urls = ad.ad_material.map(({ url }) => url);
  const skeleton = urls.findLast((url) => url.includes('.skel?'));
  const texture = urls.findLast((url) => url !== skeleton && url.includes('.png?'));
  const atlas = urls.findLast((url) => /\.atlas(\.txt)?\?/.test(url));
  const loaded =
    skeleton && texture && atlas
      ? await Promise.all([assets.loadRemote(atlas), assets.loadRemote(skeleton), assets.loadRemote(texture)])
      : [null];
  if (loaded.every((asset) => asset)) return;
  QZLog.error('AdEffectNode', 'skeletal animation incomplete', skeleton, texture, atlas);
  throw new Error('skeletal animation incomplete');
}

/** Loads what an ad shows, so that it appears at once. Rejects when something is missing. */
export async function loadMaterials(ad: AdMaterials | null | undefined): Promise<void> {
  if (ad?.aniType === AdAniType.None || ad?.aniType === AdAniType.Picture) await loadStaticImage(ad);
  else if (ad?.aniType === AdAniType.FrameAni) await loadFrames(ad);
  else if (ad?.aniType === AdAniType.SkelAni) await loadSkeleton(ad);
}
