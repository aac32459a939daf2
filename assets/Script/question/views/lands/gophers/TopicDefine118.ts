import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { random } from '../../../../data/tools/random.ts';

/** Seconds within which the gophers come up one after another. */
export const SHOW_GOPHER_DIFF_TIME = 1;

export function getRandomTime(): number {
  return random() * SHOW_GOPHER_DIFF_TIME;
}

export enum LandState {
  None = 0,
  /** Down, with another number. */
  Initial = 1,
  /** Going down. */
  Ining = 2,
  In = 3,
  /** Coming up. */
  Outing = 4,
  Out = 5,
  Wrong = 6,
  Right = 7,
  Reset = 8,
  Preview = 9,
}

/** A gopher is back in its hole. */
export const TopicEventKey = { GopherHoled: 'topic118_GopherHoled' } as const;

/** Troops of gophers, one question after another; with the number each is a skin. */
export const GOPHER_GLOBAL_SKINS = ['npc_question_c', 'npc_question_f', 'npc_question_l'] as const;

const { topic118Right1, topic118Right2, topic118Wrong1, topic118Wrong2 } = AudioClips.Instance;
export const RIGHT_AUDIOS = [topic118Right1, topic118Right2];
export const WRONG_AUDIOS = [topic118Wrong1, topic118Wrong2];
