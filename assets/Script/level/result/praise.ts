import { Utils } from '../../data/tools/Utils.ts';
import { passLine } from '../play/LevelEndRecord.ts';

/** How a level went. Times are seconds. */
export interface Feat {
  /** 0 to 1. */
  correctRate: number;
  useTime: number;
  comboAllCount: number;
  /** 5 or 10. */
  topicCount: number;
}

/** What the child hears about it: about everything, and about each figure; an empty text is no badge. */
export interface Praise {
  evaluation: string;
  accuracy: string;
  speed: string;
  combo: string;
}

const WORDS = {
  low: { evaluation: ['继续加油！'], accuracy: [''] },
  passed: { evaluation: ['不错哦！'], accuracy: ['真不错'] },
  good: { evaluation: ['真棒！'], accuracy: ['棒棒哒', '太酷啦', '顶呱呱'] },
  all: { evaluation: ['太厉害了！', '超级棒！', '你真神！'], accuracy: ['全对', '了不起'] },
} as const;

export function praise({ correctRate, useTime, comboAllCount, topicCount }: Feat): Praise {
  const { evaluation, accuracy } = WORDS[rateBand(correctRate, topicCount)];
  const pick = (words: readonly string[]) => Utils.getRandomItemOfArray(words)!;
  return {
    evaluation: pick(evaluation),
    accuracy: pick(accuracy),
    speed: pick(useTime < 120 ? ['快如闪电'] : useTime < 300 ? ['真快', '很稳'] : ['真不错']),
    combo: comboWord(comboAllCount, topicCount),
  };
}

function rateBand(rate: number, topicCount: number): keyof typeof WORDS {
  if (rate >= 1) return 'all';
  const pass = passLine(topicCount);
  return rate < pass ? 'low' : rate < (1 + pass) / 2 ? 'passed' : 'good';
}

function comboWord(combo: number, topicCount: number): string {
  if (!combo) return '';
  if (combo === topicCount) return '太神了';
  return combo > topicCount / 2 ? '厉害' : '真不错';
}

/** Whole seconds as "mm:ss". */
export function formattingTime(time: number): string {
  const two = (value: number) => String(Math.floor(value)).padStart(2, '0');
  return `${two(time / 60)}:${two(time % 60)}`;
}
