import { ranks } from '#curriculum/packaged/kingBattle';
import { divisionOf } from '../battle/ranks.ts';

/** One order of an achievement group: a threshold of one goal, and what it pays. */
export interface AchievementRow {
  achievementId: number;
  /** "1" badge, "2" achievement. */
  type: '1' | '2';
  /** The book's tab: "1" adventure, "2" king battle, "3" workbook, "4" the rest. */
  taskTab: string;
  name: string;
  nameIcon: string;
  description: string;
  groupName: string;
  groupOrder: number;
  groupMaxOrder: number;
  unlockType: UnlockType;
  unlockValue: number;
  coins: number;
}

export type UnlockType =
  'HighScoreTime' | 'Grade1' | 'Grade2' | 'Grade3' | 'Division' | 'GuideMission' | 'Coin';

type Order = Pick<
  AchievementRow,
  'achievementId' | 'unlockValue' | 'coins' | 'name' | 'nameIcon' | 'description'
>;

const badges: [title: string, ...pages: number[]][] = [
  ['雏鹰展翅', 1, 33, 65, 98, 135, 200],
  ['再接再厉', 3, 35, 68, 100, 140, 205],
  ['坚持不懈', 5, 38, 70, 103, 145, 210],
  ['趁胜追击', 8, 40, 73, 105, 150, 215],
  ['奋发图强', 10, 43, 75, 108, 155, 220],
  ['勇往直前', 13, 45, 78, 110, 160, 225],
  ['自强不息', 15, 48, 80, 113, 165, 230],
  ['发扬蹈厉', 18, 50, 83, 115, 170, 235],
  ['孜孜不怠', 20, 53, 85, 118, 175, 240],
  ['学如登山', 23, 55, 88, 120, 180, 245],
  ['一鸣惊人', 25, 58, 90, 123, 185, 250],
  ['口算新星', 28, 60, 93, 125, 190, 255],
  ['口算之星', 30, 63, 95, 130, 195, 260],
];
const badgeCoins = [50, 100, 200, 300, 400, 500];

const rankCoins = [300, 500, 800, 1000, 1200, 1500, 3000];

const coinGoals: [coins: number, text: string, icon: string][] = [
  [1000, '1000', '7-1'],
  [5000, '5000', '7-1'],
  [10_000, '1万', '7-2'],
  [30_000, '3万', '7-2'],
  [50_000, '5万', '7-3'],
];

/** Every achievement; `levelsOfGrade` are the numbers of levels in first to third grade. */
export function achievementRows(levelsOfGrade: readonly number[]): AchievementRow[] {
  return [
    ...badges.flatMap(([title, ...pages], group) =>
      inGroup(
        '1',
        '3',
        group + 1,
        'HighScoreTime',
        pages.map((unlockValue, i) => ({
          achievementId: group * 6 + i + 1,
          unlockValue,
          coins: badgeCoins[i]!,
          name: `${title} ${i + 1}`,
          nameIcon: String(group + 1),
          description:
            unlockValue === 1 ? '首次口算册正确率达到95%' : `第${unlockValue}次口算册正确率达到95%`,
        })),
      ),
    ),
    ...levelsOfGrade.flatMap((unlockValue, i) =>
      inGroup('2', '4', 22 + i, `Grade${i + 1}` as UnlockType, [
        {
          achievementId: 79 + i,
          unlockValue,
          coins: 3000,
          name: `口算王者 ${i + 1}`,
          nameIcon: String(22 + i),
          description: `完成${'一二三'[i]}年级所有关卡`,
        },
      ]),
    ),
    ...inGroup('2', '2', 15, 'Division', divisions()),
    ...inGroup(
      '2',
      '4',
      17,
      'GuideMission',
      upTo(32).map((videos) => ({
        achievementId: 30_000 + videos,
        unlockValue: videos,
        coins: 100,
        name: '',
        nameIcon: `6-${Math.ceil(videos / 4)}`,
        description: `观看${videos}个引导视频`,
      })),
    ),
    ...inGroup(
      '2',
      '4',
      18,
      'Coin',
      coinGoals.map(([unlockValue, text, nameIcon], i) => ({
        achievementId: 40_001 + i,
        unlockValue,
        coins: 200,
        name: '',
        nameIcon,
        description: `获得${text}金币`,
      })),
    ),
  ];
}

const upTo = (most: number) => Array.from({ length: most }, (_, i) => i + 1);

/** Every king-battle position above the one at which everybody starts. */
function divisions(): Order[] {
  const positions = ranks.flatMap(([name, lowestLevel], rank) =>
    (lowestLevel === 0 ? [0] : upTo(lowestLevel).reverse()).map((level) => ({ name, level, rank })),
  );
  return positions.slice(1).map(({ name, level, rank }, i) => ({
    achievementId: 1001 + i,
    unlockValue: divisionOf(name, level),
    coins: rankCoins[rank]!,
    name: '',
    nameIcon: `1-${rank + 1}`,
    description: `王者对战段位达到${name}${level === 0 ? '' : ` ${level}`}`,
  }));
}

function inGroup(
  type: AchievementRow['type'],
  taskTab: string,
  group: number,
  unlockType: UnlockType,
  orders: Order[],
): AchievementRow[] {
  return orders.map((order, i) => ({
    ...order,
    type,
    taskTab,
    groupName: String(group),
    groupOrder: i + 1,
    groupMaxOrder: orders.length,
    unlockType,
  }));
}
