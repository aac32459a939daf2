import { filmCount } from './films.ts';
import { ranks } from './ladder.ts';

/**
 * What an achievement can count. A new one needs a place in the table below, among the `AchievementUnlockType` that the
 * game shows, and in the backend's `readCounters`: the compiler asks for each.
 */
export type UnlockType =
  | 'HighScoreTime'
  | `Grade${(typeof grades)[number]}`
  | 'Division'
  | 'MissionV2'
  | 'GuideMission'
  | 'Coin'
  | 'WinTime'
  | 'Winning'
  | 'SaveBird'
  | `SaveBirdRankNo${1 | 2 | 3}`
  | 'Cup';

/** One order of an achievement as the game packages it; every value is a text. */
export type AchievementRow = { unlockType: UnlockType } & Record<
  | 'achievementId'
  /** "1" badge, "2" achievement. */
  | 'type'
  /** The book's tab: "1" none, "2" king battle, "3" workbook, "4" the rest. */
  | 'taskTab'
  | 'name'
  /** "1": the book shows how far the child has come. */
  | 'progressShow'
  | 'nameIcon'
  | 'description'
  | 'groupName'
  | 'groupOrder'
  /** How much of `unlockType` the order takes. */
  | 'unlockValue'
  | 'award.type'
  | 'award.value',
  string
>;

interface Order {
  value: number;
  coins: number;
  description: string;
  picture: string;
  name?: string;
  /** Where the orders of a group count different things. */
  unlockType?: UnlockType;
}

interface Group {
  name: string;
  firstId: number;
  unlockType: UnlockType;
  tab: 'adventure' | 'battle' | 'workbook' | 'more';
  isBadge?: boolean;
  /** What is reached at one stroke has no bar. */
  hasBar?: boolean;
  orders: Order[];
}

const tabs = { adventure: '1', battle: '2', workbook: '3', more: '4' };
const COINS = '2';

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

const grades = [1, 2, 3, 4, 5, 6] as const;
/** Stands for every level of a grade, however many there are. */
export const WHOLE_GRADE = 260;

const rankCoins = [300, 500, 800, 1000, 1200, 1500, 3000];
const KING = 60;

const coinGoals: [coins: number, text: string, picture: string][] = [
  [1000, '1000', '7-1'],
  [5000, '5000', '7-1'],
  [10_000, '1万', '7-2'],
  [30_000, '3万', '7-2'],
  [50_000, '5万', '7-3'],
  [80_000, '8万', '7-3'],
  [100_000, '10万', '7-3'],
];

const groups: Group[] = [
  ...badges.map(
    ([title, ...pages], i): Group => ({
      name: String(i + 1),
      firstId: i * pages.length + 1,
      unlockType: 'HighScoreTime',
      tab: 'workbook',
      isBadge: true,
      orders: pages.map((value, order) => ({
        value,
        coins: badgeCoins[order]!,
        name: `${title} ${order + 1}`,
        picture: String(i + 1),
        description: value === 1 ? '首次口算册正确率达到95%' : `第${value}次口算册正确率达到95%`,
      })),
    }),
  ),
  ...grades.map(
    (grade): Group => ({
      name: String(21 + grade),
      firstId: 78 + grade,
      unlockType: `Grade${grade}`,
      tab: 'more',
      orders: [
        {
          value: WHOLE_GRADE,
          coins: 3000,
          name: `口算王者 ${grade}`,
          picture: String(21 + grade),
          description: `完成${'一二三四五六'[grade - 1]}年级所有关卡`,
        },
      ],
    }),
  ),
  { name: '15', firstId: 1001, unlockType: 'Division', tab: 'battle', orders: divisions() },
  // Nothing counts these any more; their orders stay known.
  {
    name: '21',
    firstId: 10_001,
    unlockType: 'MissionV2',
    tab: 'adventure',
    orders: upTo(105).map((order) => {
      const value = Math.max(1, 5 * (order - 1));
      const land = Math.floor(((order - 1) * 28) / 105);
      const picture = `${2 + Math.floor(land / 7)}-${1 + (land % 7)}`;
      return { value, coins: order === 1 ? 100 : 500, picture, description: `完成${value}关冒险` };
    }),
  },
  {
    name: '17',
    firstId: 30_001,
    unlockType: 'GuideMission',
    tab: 'more',
    orders: steps(upTo(filmCount), 100, (videos) => ({
      picture: `6-${Math.ceil(videos / 4)}`,
      description: `观看${videos}个引导视频`,
    })),
  },
  {
    name: '18',
    firstId: 40_001,
    unlockType: 'Coin',
    tab: 'more',
    orders: coinGoals.map(([value, text, picture]) => ({
      value,
      coins: 200,
      picture,
      description: `获得${text}金币`,
    })),
  },
  {
    name: '14',
    firstId: 50_001,
    unlockType: 'WinTime',
    tab: 'battle',
    orders: steps([1, 5, 10, 20, 50, 100, 200], 100, (wins) => ({
      picture: '9-1',
      description: `王者对战获胜${wins}场`,
    })),
  },
  {
    name: '16',
    firstId: 60_001,
    unlockType: 'Winning',
    tab: 'battle',
    orders: steps([3, 5, 10, 15], 200, (wins) => ({
      picture: '9-2',
      description: `王者对战连胜${wins}场`,
    })),
  },
  {
    name: '19',
    firstId: 70_001,
    unlockType: 'SaveBird',
    tab: 'more',
    orders: steps([1, 5, 10, 20, 50], 100, (runs) => ({
      picture: '8-1',
      description: `成功拯救小鸟${runs}次`,
    })),
  },
  {
    name: '20',
    firstId: 80_001,
    unlockType: 'SaveBirdRankNo3',
    tab: 'more',
    hasBar: false,
    orders: ([3, 2, 1] as const).map((place) => ({
      value: 1,
      coins: 200,
      unlockType: `SaveBirdRankNo${place}`,
      picture: `8-${place + 1}`,
      description: `拯救小鸟全国排名第${place}`,
    })),
  },
  // A cup comes out of a treasure box, and so do its coins.
  {
    name: '28',
    firstId: 90_001,
    unlockType: 'Cup',
    tab: 'more',
    orders: steps([1, 5, 10, 20, 40, 60, 80], 0, (cups) => ({
      picture: '9-3',
      description: `获得${cups}个奖杯`,
    })),
  },
];

/** Every order of every achievement: the game shows them, and the backend goes by the same. */
export function achievementRows(): AchievementRow[] {
  return groups.flatMap(({ orders, ...group }) =>
    orders.map((order, i) => ({
      achievementId: String(group.firstId + i),
      type: group.isBadge ? '1' : '2',
      taskTab: tabs[group.tab],
      name: order.name ?? '',
      progressShow: group.hasBar === false ? '0' : '1',
      nameIcon: order.picture,
      description: order.description,
      groupName: group.name,
      groupOrder: String(i + 1),
      unlockType: order.unlockType ?? group.unlockType,
      unlockValue: String(order.value),
      'award.type': COINS,
      'award.value': String(order.coins),
    })),
  );
}

function upTo(most: number) {
  return Array.from({ length: most }, (_, i) => i + 1);
}

function steps(
  values: number[],
  coins: number,
  look: (value: number) => Pick<Order, 'picture' | 'description'>,
) {
  return values.map((value) => ({ value, coins, ...look(value) }));
}

/** Every place of the king battle above the one at which everybody starts, by numbers that rise with it. */
function divisions(): Order[] {
  const places = ranks.flatMap(([name, levels], rank) =>
    levels === 0
      ? [{ name, rank, value: KING }]
      : upTo(levels)
          .reverse()
          .map((level) => ({ name: `${name} ${level}`, rank, value: (rank + 1) * 10 - level })),
  );
  return places.slice(1).map(({ name, rank, value }) => ({
    value,
    coins: rankCoins[rank]!,
    picture: `1-${rank + 1}`,
    description: `王者对战段位达到${name}`,
  }));
}
