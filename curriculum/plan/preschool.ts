import { type GradePlan, point, unit } from './shape.ts';

export const preschool: GradePlan = {
  gradeType: 1,
  gradeId: 1,
  name: '幼儿园',
  units: [
    unit(1, '认识5以内的数', '数一数，认一认', point(101, '数到5', [66, '数一数，有几个', { max: 5 }])),
  ],
};
