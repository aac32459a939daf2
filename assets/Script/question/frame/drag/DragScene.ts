import type { Node } from '#engine';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { TopicViewBaseGuideFullScreen } from '../guide/TopicViewBaseGuideFullScreen.ts';
import type { Drag, DragOptions } from './Drag.ts';
import { underFinger } from './dropRules.ts';

/** A scene in which things are carried to their places: seeds to a field, a card to a board. */
export class DragScene extends TopicViewBaseGuideFullScreen {
  /** Sounds when a thing is touched. */
  protected readonly touchClip: string = AudioClips.Instance.topic99_click_bottle;

  /** The rules say what is a place, and what a drop or a tap means. The first touch ends the guide. */
  protected carry(things: readonly Node[], rules: DragOptions): Drag {
    const drag = this.makeDrag({
      rule: underFinger,
      scale: 1.1,
      hoverScale: 0.9,
      ...rules,
      onTouch: (thing) => {
        this.hideGuide();
        void AudioController.Instance.playOneShot(this.touchClip);
        rules.onTouch?.(thing);
      },
    });
    for (const thing of things) drag.add(thing);
    return drag;
  }
}
