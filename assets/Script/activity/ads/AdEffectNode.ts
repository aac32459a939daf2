import {
  Component,
  Figure,
  type ImageAsset,
  JsonAsset,
  readFigure,
  Sprite,
  type SpriteFrame,
  type TextAsset,
} from '#engine';
import { ResourceManager } from '../../app/assets/ResourceManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { AdAniType, loadSkeleton } from '../../data/tools/adMaterials.ts';
import type { ADModelEffect } from './ADModel.ts';
import { ADService } from './ADService.ts';

/** Shows an ad on its node, the way the ad says: a picture, a row of pictures or a figure. Without its files it shows nothing. */
export class AdEffectNode extends Component {
  private ad: ADModelEffect | undefined;

  setData(ad: ADModelEffect): void {
    this.ad = ad;
    void this.updateUI();
  }

  async updateUI(): Promise<void> {
    const { ad } = this;
    if (ad?.aniType === AdAniType.None || ad?.aniType === AdAniType.Picture) await this.showPicture(ad);
    else if (ad?.aniType === AdAniType.FrameAni) await this.showFrames(ad);
    else if (ad?.aniType === AdAniType.SkelAni) await this.showFigure(ad).catch(tell);
  }

  onClick(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    if (this.ad) ADService.getInstance().handleAdBussiness(this.node, this.ad);
  }

  private async showPicture({ imageUrl }: ADModelEffect): Promise<void> {
    await ResourceManager.Instance.loadAndGetRemoteSpriteFrame(imageUrl ?? '', this.sprite());
  }

  private async showFrames({ frameInterval, ad_material }: ADModelEffect): Promise<void> {
    if (frameInterval <= 0) {
      QZLog.warn(LOG_TAG.AdEffectNode, 'frame animation without interval', frameInterval);
      return;
    }
    const load = ({ url }: { url: string }) => ResourceManager.Instance.loadAndGetRemoteSpriteFrame(url);
    const frames: (SpriteFrame | null)[] = await Promise.all(ad_material.map(load));
    if (!frames.length || !this.isValid) return;
    ResourceManager.keepAssets(
      this.node,
      ...frames.flatMap((frame) => [frame?.texture?.image, frame?.texture, frame]),
    );
    const sprite = this.sprite();
    let shown = 0;
    sprite.spriteFrame = frames[0]!;
    this.schedule(() => {
      shown = (shown + 1) % frames.length;
      sprite.spriteFrame = frames[shown]!;
    }, frameInterval);
  }

  private async showFigure(ad: ADModelEffect): Promise<void> {
    const { plan, atlas, page } = await loadSkeleton(ad);
    if (!this.isValid) return;
    const data = readFigure(plan.name, textOf(plan), textOf(atlas), page as ImageAsset);
    if (!data) return;
    const figure = this.getComponent(Figure) ?? this.node.addComponent(Figure);
    figure.data = data;
    figure.play(ad.skelAniName, { loop: true });
  }

  private sprite(): Sprite {
    const sprite = this.getComponent(Sprite) ?? this.node.addComponent(Sprite);
    sprite.type = 'cover';
    return sprite;
  }
}

const textOf = (file: unknown) =>
  file instanceof JsonAsset ? JSON.stringify(file.json) : (file as TextAsset).text;

const tell = (error: unknown) => QZLog.error(LOG_TAG.AdEffectNode, String(error));
