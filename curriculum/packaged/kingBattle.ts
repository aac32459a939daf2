/** The big ranks of the king battle from the lowest up, with the sub-level at which each is entered. */
export const ranks: readonly [name: string, lowestLevel: number][] = [
  ['新秀青铜', 3],
  ['奋斗白银', 3],
  ['聪慧黄金', 4],
  ['敏捷铂金', 4],
  ['巧思钻石', 5],
  ['智者星耀', 5],
  ['算力王者', 0],
];

/** Seconds for a question, by grade: from the lowest sub-level of a rank up, and at the very top. */
const countDowns = [
  { rising: [12, 10, 8, 7, 5], king: 3 },
  { rising: [18, 15, 12, 10, 9], king: 8 },
  { rising: [18, 15, 12, 10, 9], king: 8 },
];

type Stage = readonly [name: string, chapters?: string];

/** What is asked at each sub-level of a grade, from the lowest up, and the question chapters that it draws from. */
const stages: readonly (readonly Stage[])[] = [
  [
    ['10以内的加与减', '1-10'],
    ['10以内的加与减', '11-22'],
    ['10以内的加与减', '23-29'],
    ['20以内不进退位加减', '30-38,42-50'],
    ['20以内不进退位加减', '39-41,51-53'],
    ['20以内不进退位加减', '54-63'],
    ['20以内的进位加法', '64-67,70-73'],
    ['20以内的进位加法', '76-81'],
    ['20以内的进位加法', '82-90'],
    ['20以内的进位加法', '68-69,74-75,79-81'],
    ['20以内退位减法', '131-135'],
    ['20以内退位减法', '136-142'],
    ['20以内退位减法', '140-145,149-150'],
    ['20以内退位减法', '140-148'],
    ['100以内不进退位加减', '151-154'],
    ['100以内不进退位加减', '155-160'],
    ['100以内不进退位加减', '161-166'],
    ['100以内不进退位加减', '167-178'],
    ['100以内不进退位加减', '176-180'],
    ['100以内进退位加减', '181-187'],
    ['100以内进退位加减', '195-209'],
    ['100以内进退位加减', '188-194,210-214'],
    ['100以内进退位加减', '188-194,210-216'],
    ['100以内进退位加减', '188-194,210-214,217-220'],
    ['一年级综合口算'],
  ],
  [
    ['表内乘法', '301-305'],
    ['表内乘法', '306-310'],
    ['表内乘法', '306-315'],
    ['表内除法', '341-345'],
    ['表内除法', '346-350'],
    ['表内除法', '341-350'],
    ['100以内的连加与连减', '261-262'],
    ['101以内的连加与连减', '263-269'],
    ['102以内的连加与连减', '270-272'],
    ['103以内的连加与连减', '273-277'],
    ['除法竖式与有余除法', '391-393'],
    ['除法竖式与有余除法', '395-396'],
    ['除法竖式与有余除法', '397-400'],
    ['除法竖式与有余除法', '401-405'],
    ['单位换算', '454-457'],
    ['单位换算', '462-471'],
    ['单位换算', '472-480'],
    ['单位换算', '458-461,476-480'],
    ['单位换算', '454-457,467-475'],
    ['大数的加与减', '406-415'],
    ['大数的加与减', '416-424'],
    ['大数的加与减', '425-433'],
    ['大数的加与减', '434-438,441-445'],
    ['大数的加与减', '434-453'],
    ['二年级综合口算'],
  ],
  [
    ['四则混合运算', '521-526'],
    ['四则混合运算', '527-532'],
    ['四则混合运算', '533-540'],
    ['大数的乘除', '554-561'],
    ['大数的乘除', '562-565'],
    ['大数的乘除', '566-576'],
    ['认识小数', '577-581,585-590'],
    ['认识小数', '593-600'],
    ['认识小数', '601-605'],
    ['混合运算', '547-550,606-610'],
    ['除法', '651-663'],
    ['除法', '664-675'],
    ['除法', '676-680'],
    ['除法', '681-688'],
    ['乘法', '689-694'],
    ['乘法', '695-702'],
    ['乘法', '703-715'],
    ['大数的乘除', '566-576,703-715'],
    ['大数的乘除', '574-576,703-715'],
    ['认识分数', '722-727'],
    ['认识分数', '728-736'],
    ['认识小数', '722-740'],
    ['认识小数与分数', '598-605,722-727,737-740'],
    ['认识小数与分数', '606-610,728-740'],
    ['三年级综合口算'],
  ],
];

/** One row for each grade, rank and sub-level. */
export function battleStages() {
  return stages.flatMap((ofGrade, g) => {
    const { rising, king } = countDowns[g]!;
    const levels = ranks.flatMap(([rankName, lowest], r) =>
      Array.from({ length: lowest || 1 }, (_, up) => ({
        rank: r + 1,
        rankIndex: lowest - up,
        rankName: `${rankName}${lowest - up || ''}`,
        countDown: lowest ? rising[up]! : king,
      })),
    );
    return levels.map((level, i) => {
      const [name, chapters = ''] = ofGrade[i]!;
      const { rank, rankIndex, rankName, countDown } = level;
      const id = g * levels.length + i + 1;
      return {
        id,
        name,
        grade: g + 1,
        rank,
        rankIndex,
        rankName,
        countDown,
        chapterList: numbersIn(chapters),
      };
    });
  });
}

/** "3-5,8" → 3, 4, 5, 8 */
function numbersIn(ranges: string): number[] {
  return (ranges.match(/\d+-\d+|\d+/g) ?? []).flatMap((range) => {
    const [first = 0, last = first] = range.split('-').map(Number);
    return Array.from({ length: last - first + 1 }, (_, i) => first + i);
  });
}
