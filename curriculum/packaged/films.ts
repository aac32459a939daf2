/** A film that explains the lesson of a level; those without a level have no film yet and aren't listed. */
interface FilmRow {
  id: number;
  name: string;
  /** The chapter of the level that it explains, -1 for none. */
  topicId: number;
  url: string;
  cover: string;
  /** Seconds. */
  allTime: number;
  coverTime: number;
  pauseTimes: number[];
}

type Film = [file: string, chapter: number, seconds: number];

const films: Readonly<Record<number, Film>> = {
  6: ['threeNumbers', 2231, 28],
  7: ['splitting', 2031, 39],
  8: ['teenNumbers', 2241, 35],
  10: ['makingTen', 2411, 27],
  11: ['splittingSmaller', 2421, 38],
  13: ['breakingTen', 2441, 33],
  14: ['downToTen', 2443, 30],
  16: ['thinkAddition', 2451, 33],
  17: ['tensAndOnes', 2512, 29],
  25: ['wholeTens', 2531, 36],
  27: ['addingOnes', 2542, 32],
  28: ['openingTen', 2543, 38],
  30: ['addingTens', 2551, 34],
  31: ['carrying', 2573, 40],
  32: ['borrowing', 2583, 30],
  33: ['inTheHead', 2611, 32],
  34: ['multiplying', 2652, 27],
  35: ['forgottenRhyme', 2712, 28],
  36: ['sharing', 2741, 35],
  37: ['dividing', 2743, 29],
  38: ['timesFirst', 2771, 28],
  39: ['remainder', 2811, 34],
  40: ['longDivision', 2821, 29],
  41: ['zeros', 2841, 31],
};

/** In the order of their numbers. */
const names = [
  ['比长短', '比高矮', '认识位置', '认识图形', '整理与分类'],
  ['连加计算', '数的分与合', '一个十和几个一', '认识钟表', '凑十法计算'],
  ['看大数，拆小数', '认识整时', '破十法', '平十法', '拼一拼图形'],
  ['想加法，算减法', '几个十和几个一', '认识人民币', '元角分的换算', '买东西'],
  ['找规律', '认识七巧板', '百数表', '数的组成', '整十数加减'],
  ['简单的统计', '两位数加一位数', '两位数减一位数', '量一量有多长', '加减整十数'],
  ['进位加法竖式', '退位减法竖式', '两位数加减口算', '认识乘法', '口诀忘了怎么办'],
  ['平均分与除法', '用口诀求商', '先乘除，后加减', '有余数的除法', '除法竖式'],
  ['数里有0怎么写'],
].flat();

/** Whether a film of this number is there to be watched. */
export const isFilm = (id: number) => Object.hasOwn(films, id);

export const filmCount = Object.keys(films).length;

export function filmRows(): readonly FilmRow[] {
  return names.map((name, i) => {
    const [file, topicId, allTime] = films[i + 1] ?? ['', -1, 0];
    const [url, cover] = file ? [`films/${file}.mp4`, `films/${file}.png`] : ['', ''];
    return { id: i + 1, name, topicId, url, cover, allTime, coverTime: 0, pauseTimes: [] };
  });
}
