import { expect, it } from 'vitest';
import { GradeType } from '../../data/grades.ts';
import { LevelType } from '../../data/levels.ts';
import { Topic } from '../../data/questions/Topic.ts';
import type { Travel } from '../../data/Travel.ts';
import { Asked, TopicState } from './Asked.ts';
import { levelEndRecord } from './LevelEndRecord.ts';

interface Level {
  preschool?: boolean;
  stars?: [number, number, number];
  time?: number;
  seconds?: number;
  kind?: LevelType;
}

/** "r" a right answer, "x" one after two wrong ones, "s" a skipped question. */
function result(
  answers: string,
  { preschool, stars = [0, 0, 0], time, seconds = 30, kind = LevelType.Challenge }: Level = {},
) {
  const [star1, star2, star3] = stars;
  const gradeType = preschool ? GradeType.preSchool : GradeType.schoolAge;
  const travel = { gradeType, star1, star2, star3, recommendTime: time, chapterName: '加法' } as Travel;
  const asked = [...answers].map((sign, i) => {
    const one = new Asked(Object.assign(new Topic(), { topic: `${i}+12=?`, answer: String(i + 12) }));
    one.state = sign === 's' ? TopicState.Error : TopicState.Correct;
    one.wrongAnswers = sign === 'x' ? 2 : 0;
    return one;
  });
  const count = answers.length;
  return levelEndRecord({
    travel,
    levelType: kind,
    topicCount: count,
    playedCount: count,
    asked,
    seconds,
    combo: 3,
  });
}

const SCHOOL: Level = { stars: [6, 8, 10], time: 130 };
it.each<[string, string, Level, boolean, number]>([
  ['preschool, two of five', 'rrsss', { preschool: true, stars: [3, 4, 5] }, false, 0],
  ['preschool, three of five', 'rrrss', { preschool: true, stars: [3, 4, 5] }, true, 1],
  ['preschool, all of five', 'rrrrr', { preschool: true, stars: [3, 4, 5] }, true, 3],
  ['preschool stars that ask for nothing', 'rrrss', { preschool: true }, true, 3],
  ['school, seven of ten', 'rrrrrrrsss', SCHOOL, false, 0],
  ['school, all in time', 'rrrrrrrrrr', { ...SCHOOL, seconds: 129.5 }, true, 3],
  ['school, all too late', 'rrrrrrrrrr', { ...SCHOOL, seconds: 130.5 }, true, 0],
  [
    'school, too late, with a first star for everybody',
    'rrrrrrrrrr',
    { stars: [0, 9, 10], seconds: 61 },
    true,
    1,
  ],
  ['practice', 'rrrrrrrrss', { kind: LevelType.Practice }, true, 0],
])('stars and passing: %s', (_, answers, level, isPassed, stars) => {
  const { practicePass, starNum } = result(answers, level);
  expect([practicePass, starNum]).toEqual([isPassed, stars]);
});

it('tells what was given up and what took several tries', () => {
  expect(result('rxsrr', { preschool: true, kind: LevelType.Practice })).toMatchObject({
    correctNum: 4,
    incorrectNum: 1,
    correctRate: 0.8,
    correctAnswer: ['14'],
    graspTopics: [['1', '+', '12', '=', '?']],
    graspAnswer: ['13'],
    graspErrorCount: [3],
    comboAllCount: 3,
  });
});
