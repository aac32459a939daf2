/** Only so that the fonts hold these characters. */
export const texts =
  '清空提交完成重来十位个位百位答对用时最高连击确定下一关重新答题查看教学视频练习挑战①②③第关真棒太厉害了就差一点点再来一次你能行还差题通过全对好快连真！得分颗星继续加油';
