import { AudioClips } from '../../app/sound/AudioClips.ts';
import { questionType } from '../../data/questions/topicTypes.ts';

/** Music of a run and the sounds of its verdicts, as paths; an empty one is silence. */
export interface AnswerSounds {
  bgm: string;
  answer_correct: string;
  answer_wrong: string;
}

const USUAL = ['pve_bgm', 'pve_answer_right', 'pve_answer_wrong'] as const;

/** A scene of its own has sounds of its own, and often its view plays them. */
export function answerSounds(type: number): AnswerSounds {
  const names = questionType(type)?.sounds ?? USUAL;
  const [bgm = '', answer_correct = '', answer_wrong = ''] = names.map((name) =>
    name ? AudioClips.Instance[name as keyof AudioClips] : '',
  );
  return { bgm, answer_correct, answer_wrong };
}
