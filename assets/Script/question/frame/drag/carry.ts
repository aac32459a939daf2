import type { Node } from '#engine';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import type { TopicViewBaseGuide } from '../guide/TopicViewBaseGuide.ts';
import type { Drag, DragOptions } from './Drag.ts';
import { underFinger } from './dropRules.ts';

/**
 * Lets things of a scene be carried to their places: seeds to a field, a card to a board. The rules say what is a place,
 * and what a drop or a tap means. The first touch ends the guide.
 */
export function carry(
  scene: TopicViewBaseGuide,
  things: readonly Node[],
  {
    touchClip = AudioClips.Instance.topic99_click_bottle,
    ...rules
  }: DragOptions & {
    /** Sounds when a thing is touched. */
    touchClip?: string;
  },
): Drag {
  const drag = scene.makeDrag({
    rule: underFinger,
    scale: 1.1,
    hoverScale: 0.9,
    ...rules,
    onTouch: (thing) => {
      scene.guide.next();
      void AudioController.Instance.playOneShot(touchClip);
      rules.onTouch?.(thing);
    },
  });
  for (const thing of things) drag.add(thing);
  return drag;
}
