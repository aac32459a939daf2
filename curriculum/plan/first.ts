import { type GradePlan, point, unit } from './shape.ts';

export const first: GradePlan = {
  gradeType: 2,
  gradeId: 1,
  name: '一年级',
  units: [
    unit(
      1,
      '5以内的数',
      '加一加，减一减',
      point(201, '5以内的加减法', [1, '5以内的加法', { max: 5, ops: '+' }]),
    ),
  ],
};
