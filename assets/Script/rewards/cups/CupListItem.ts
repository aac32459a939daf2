/*
 * Fills one shelf of the cabinet with up to two cups and opens the popup for the one that is
 * tapped. The places and the cups share their index: init uses it to fill the places, and
 * onClickItem uses it to get back from the tapped place to its cup.
 */
import { type ClickEvent, Component, Label, type Node, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { PopupResPath } from '../../data/paths.ts';
import type { Cup } from '../../net/api/learning.ts';
import { tumi } from '../../net/tumi.ts';
import type { CupInfo } from './CupInfo.ts';
import { cupPicture, isWon } from './cups.ts';

/** A shelf with two cups; a tap shows one by itself. */
export class CupListItem extends Component {
  items!: Node[];
  /** By grade. */
  sfCups!: PicturePath[];

  private cups: readonly Cup[] = [];

  init(cups: readonly Cup[] | undefined): void {
    if (!cups) return;
    this.cups = cups;
    for (const [i, place] of this.items.entries()) {
      const cup = cups[i];
      // Set in both directions, because the cabinet reuses its rows: a shelf that held two cups
      // may get a single one next, and later a pair again.
      place.active = !!cup;
      if (cup) this.show(place, cup);
    }
  }

  onClickItem({ target }: ClickEvent): void {
    tumi.sensors.trackEvent('$AppClick', { $screen_name: '陈列柜页面', $element_name: '点击奖杯' });
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    // The target has to be the place itself. For another node indexOf gives -1, the cup is
    // undefined and CupInfo leaves its contents as they are.
    const cup = this.cups[this.items.indexOf(target)];
    PopupManager.Instance.Popup<CupInfo>(PopupResPath.CupInfo, 'CupInfo', (card) => card?.init(cup));
  }

  private show(place: Node, cup: Cup): void {
    place.getChildByName('bg_des/des')!.getComponent(Label)!.text = cup.knowledgePointName;
    place.getChildByName('glow')!.active = isWon(cup);
    const sprite = place.getChildByName('cup')?.getComponent(Sprite);
    if (!sprite) return;
    sprite.picture = cupPicture(cup, this.sfCups);
    sprite.grayscale = !isWon(cup);
  }
}
