import { type Asset, assets } from '#engine/assets/index';
import { QZLog } from '../log/QZLog.ts';
import type { AdMaterials } from '../managers.ts';
import { services } from '../services.ts';

/** How an operations ad is drawn; the first two as a still picture. */
export const AdAniType = { None: '0', Picture: '1', FrameAni: '2', SkelAni: '3' } as const;

async function loadPicture(url: string | undefined): Promise<void> {
  if (url) await services.loadAndGetRemoteSpriteFrame(url);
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

/** The three files of an ad's figure. */
export interface FigureFiles {
  plan: Asset;
  atlas: Asset;
  page: Asset;
}

export async function loadSkeleton(ad: AdMaterials): Promise<FigureFiles> {
  const urls = ad.ad_material.map(({ url }) => url);
  const skeleton = urls.findLast((url) => url.includes('.skel?'));
  const texture = urls.findLast((url) => url !== skeleton && url.includes('.png?'));
  const list = urls.findLast((url) => /\.atlas(\.txt)?\?/.test(url));
  if (skeleton && texture && list) {
    const [plan, atlas, page] = await Promise.all(
      [skeleton, list, texture].map((url) => assets.loadRemote(url)),
    );
    if (plan && atlas && page) return { plan, atlas, page };
  }
  QZLog.error('AdEffectNode', 'skeletal animation incomplete', skeleton, texture, list);
  throw new Error('skeletal animation incomplete');
}

/** Loads what an ad shows, so that it appears at once. Rejects when something is missing. */
export async function loadMaterials(ad: AdMaterials | null | undefined): Promise<void> {
  if (ad?.aniType === AdAniType.None || ad?.aniType === AdAniType.Picture) await loadStaticImage(ad);
  else if (ad?.aniType === AdAniType.FrameAni) await loadFrames(ad);
  else if (ad?.aniType === AdAniType.SkelAni) await loadSkeleton(ad);
}
