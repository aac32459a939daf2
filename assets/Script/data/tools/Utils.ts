import { readDigits, readNumber } from '../questions/chineseNumerals.ts';
import { tokenize } from '../questions/formulaText.ts';
import { deepCopy, fillRecord, mergeObjects } from './objectTools.ts';
import { random } from './random.ts';
import TimeUtil from './TimeUtil.ts';

const ROMAN = ['I', 'II', 'III', 'IV', 'V', 'VI', 'VII', 'VIII', 'IX', 'X'];

/** Shared operations on lists, texts and records. */
export class Utils {
  static getRandomItemOfArray<T>(arr: readonly T[] | null | undefined): T | undefined {
    return Array.isArray(arr) ? arr[Math.floor(random() * arr.length)] : undefined;
  }

  /** `cnt` different elements in the order drawn; the whole list in its own order when it has no more. */
  static getRandomItemsOfArray<T>(arr: readonly T[] | null | undefined, cnt: number): T[] {
    if (!arr || cnt <= 0) return [];
    const rest = [...arr];
    if (cnt >= rest.length) return rest;
    return Array.from({ length: cnt }, () => rest.splice(Math.floor(random() * rest.length), 1)[0]!);
  }

  /** As `getRandomItemsOfArray`, but shuffled in every case. */
  static getRandomItemsOfArray2<T>(arr: readonly T[] | null | undefined, cnt: number): T[] {
    return cnt > 0 ? Utils.shuffleArray([...(arr ?? [])]).slice(0, cnt) : [];
  }

  /** Shuffles in place and gives the same list. */
  static shuffleArray<T>(arr: T[]): T[] {
    for (let i = arr.length; i > 0; i--) {
      const j = Math.floor(random() * i);
      [arr[i - 1], arr[j]] = [arr[j]!, arr[i - 1]!];
    }
    return arr;
  }

  /** Consecutive groups of `num`; the last may be shorter. */
  static chunk<T>(arr: readonly T[], num: number): T[][] {
    const size = Math.max(1, Math.trunc(num) || 1);
    return Array.from({ length: Math.ceil(arr.length / size) }, (_, i) =>
      arr.slice(i * size, (i + 1) * size),
    );
  }

  /** Seconds as in "1小时2分5秒", without the parts that are 0. */
  static formatTime(seconds: number): string {
    const parts: [number, string][] = [
      [Math.floor(seconds / 3600), '小时'],
      [Math.floor((seconds % 3600) / 60), '分'],
      [Math.floor(seconds % 60), '秒'],
    ];
    return parts.map(([value, unit]) => (value > 0 ? value + unit : '')).join('');
  }

  static convertToRomanNumber(num: number): string {
    const roman = ROMAN[num - 1];
    if (!roman) console.warn('out of range');
    return roman ?? String(num);
  }

  /** Up to five digits in Chinese; 0 is silent. */
  static getWan(temp: number | string): string {
    return readDigits(String(temp));
  }

  static numberWordToChinese(numStr: string): string {
    return readNumber(numStr);
  }

  static parseFormula(str: string): string[] {
    return tokenize(str);
  }

  /** Parses a text as JSON; a text that is none gives null and a console line. Anything else comes back itself. */
  static parseData<T = unknown>(res: unknown): T | null {
    if (typeof res !== 'string') return res as T;
    try {
      return JSON.parse(res) as T;
    } catch (error) {
      console.log(error);
      return null;
    }
  }

  static voluationObjectData(oldData: object | null | undefined, newData: object): void {
    fillRecord(oldData, newData);
  }

  static clone<T>(obj: T, own = true): T {
    return deepCopy(obj, own);
  }

  static mergeObjectsRecursive(objA: object, objB: object): Record<string, unknown> {
    return mergeObjects(objA, objB);
  }

  /** Cuts a text to a number of bytes, a Chinese character taking two; `replace` comes after a cut, uncounted. */
  static cutStrByByteNum(str?: string | null, limit?: number | null, replace?: string): string {
    const text = str ?? '';
    let left = limit ?? 0;
    for (let i = 0; i < text.length; i++) {
      left -= text.charCodeAt(i) < 256 ? 1 : 2;
      if (left < 0) return text.slice(0, i) + (replace ?? '');
    }
    return text;
  }

  static wait(timeInSeconds: number): Promise<void> {
    return TimeUtil.timeout(timeInSeconds * 1000);
  }
}

Object.assign(globalThis, { Utils });
