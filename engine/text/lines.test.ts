import { expect, test } from 'vitest';
import { breakLines } from './lines.ts';

test.each([
  ['words stay whole', '点点把点心送给小熊', 200, '点点把点心|送给小熊'],
  [
    'syllables stay with their word',
    '哥哥的邮票比弟弟多5张，弟弟有多少张？',
    300,
    '哥哥的邮票比|弟弟多5张，|弟弟有多少张？',
  ],
  ['small words lead', '每一关都有新的小动物等着你', 240, '每一关都有|新的小动物|等着你'],
  ['a grade is one word', '切换后，将会从二年级的新秀开始', 290, '切换后，将会|从二年级的|新秀开始'],
  ['a pause ends a line', '客人想要几个？端给他一样多的。', 340, '客人想要几个？|端给他一样多的。'],
  ['signs do not begin a line', '真棒，继续保持好成绩哦～', 300, '真棒，继续保持|好成绩哦～'],
  [
    'lines of a short text are of like length',
    '小朋友，更新到最新版本会有 better 体验哦！',
    480,
    '小朋友，更新到最新版本|会有 better 体验哦！',
  ],
  ['what is longer than a line is cut', '1234567890', 120, '12345|67890'],
  ['what fits is one line', '缩小到框里', 480, '缩小到框里'],
])('%s', (_name, text, width, expected) => {
  expect(breakLines(text, 40, width).join('|')).toBe(expected);
});
