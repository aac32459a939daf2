type Dictionary<T = unknown> = Record<string, T>;

/** Keyed objects; inherited keys count, except in `forEach`. */
export class UtilDict {
  static keys(d: object): string[] {
    const keys: string[] = [];
    for (const key in d) keys.push(key);
    return keys;
  }

  static values<T>(d: Dictionary<T>): T[] {
    return UtilDict.keys(d).map((key) => d[key]!);
  }

  /** Empties the object, and in place every object in it. */
  static clear(dic: Dictionary): void {
    for (const key of Object.keys(dic)) {
      const value = dic[key];
      delete dic[key];
      if (typeof value === 'object' && value) UtilDict.clear(value as Dictionary);
    }
  }

  static forEach<T>(dic: Dictionary<T>, compareFn: (key: string, value: T) => void): void {
    for (const [key, value] of Object.entries(dic)) compareFn(key, value);
  }

  static isEmpty(dic: object | null | undefined): boolean {
    return UtilDict.size(dic) === 0;
  }

  static size(dic: object | null | undefined): number {
    return dic ? UtilDict.keys(dic).length : 0;
  }
}
