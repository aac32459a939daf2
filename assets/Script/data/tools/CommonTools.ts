import { director } from '#engine/core/director';
import type { Point } from '#engine/core/geometry';
import type { AdMaterials } from '../managers.ts';
import { digitWords, readDigits } from '../questions/chineseNumerals.ts';
import { evaluateSum, tokenize } from '../questions/formulaText.ts';
import { Singleton } from '../Singleton.ts';
import { loadFrames, loadMaterials, loadSkeleton, loadStaticImage } from './adMaterials.ts';
import { random } from './random.ts';
import TimeUtil from './TimeUtil.ts';

/** Height by width up to which a screen counts as a tablet's. */
const TABLET_RATIO = 1.6;

/** Shared operations of screens and controllers. */
export class CommonTools extends Singleton {
  readonly NumberWords = digitWords;

  static get Instance(): CommonTools {
    return CommonTools.GetInstance(CommonTools);
  }

  /** The one uniform source of chance, from 0 up to, not including, 1. */
  MathRandom(): number {
    return random();
  }

  /** With `round` a whole number, both ends included; else any number from `mini` up to, not including, `max`. */
  randomNum(mini: number, max: number, round = false): number {
    return round ? Math.floor(random() * (max - mini + 1)) + mini : random() * (max - mini) + mini;
  }

  getIsPad(): boolean {
    // A picture's edges lie between device pixels.
    return (director.height - 2) / director.width <= TABLET_RATIO;
  }

  /** Seconds as "mm:ss"; minutes go on above 99. */
  updateTimeUI(time: number): string {
    const seconds = Math.floor(time + 0.5);
    return [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');
  }

  /** As in "2024.03.05". */
  dateTimeYYYYMMDD(timestamp: number): string {
    return TimeUtil.formatDate('yyyy.MM.dd', new Date(timestamp));
  }

  /** An amount of coins, from ten thousand on in "万": "9999", "1.2万", "123万". */
  bigIntShowChinese(num: number): string {
    if (num < 10000) return String(num);
    const text = (Math.floor(num / 1000 + 0.5) / 10).toFixed(1);
    return `${text.length > 4 ? text.split('.')[0] : text}万`;
  }

  /** Up to five digits in Chinese, 12 being "十二"; nothing for 0. */
  getNumberWord(numStr?: string | null): string {
    return readDigits(numStr ?? '', true);
  }

  disposeTopic(topic: string): string[] {
    return tokenize(topic);
  }

  /** The value of a sum written as text; throws for any other text. */
  evalString(x: string): number {
    return evaluateSum(x);
  }

  /** Degrees, 0 to 180, between straight up and the way to the target; left and right count the same. */
  faceDot(selfNodePos: Point, targetNodePos: Point): number {
    const x = targetNodePos.x - selfNodePos.x;
    const y = targetNodePos.y - selfNodePos.y;
    return (Math.atan2(Math.abs(x), y) * 180) / Math.PI;
  }

  Log_playerLocation(message: string): void {
    console.log(`玩家定位log------${message}`);
  }

  logErrorQuestionMessage(message: string): void {
    console.log(`上报题目配置错误${message}`);
  }

  loadAdModeResources(data: AdMaterials | null | undefined): Promise<void> {
    return loadMaterials(data);
  }

  initStaticImage(data: AdMaterials): Promise<void> {
    return loadStaticImage(data);
  }

  initFrameAni(data: AdMaterials): Promise<void> {
    return loadFrames(data);
  }

  async initSkelAni(data: AdMaterials): Promise<void> {
    await loadSkeleton(data);
  }
}
