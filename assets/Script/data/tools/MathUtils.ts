/** A sequence that looks like chance but is the same in every run, for decorative choices. */
export class MathUtils {
  /** Grows with every draw; read it to use the present place as a seed. */
  static seed = 1;

  static random(): number {
    return MathUtils.randomBySeed(MathUtils.seed++);
  }

  static randomBySeed(seed: number): number {
    const x = Math.sin(seed) * 10000;
    return x - Math.floor(x);
  }

  /** A whole number from `min` up to, not including, `max`. */
  static getRandomNumber(min: number, max: number): number {
    return Math.floor(MathUtils.random() * (max - min)) + min;
  }

  static getRandomNumberBySeed(seed: number, min: number, max: number): number {
    return Math.floor(MathUtils.randomBySeed(seed) * (max - min)) + min;
  }

  static arrayFind<T>(arr: readonly T[], callback: (index: number, element: T) => boolean): T | undefined {
    return arr.find((element, index) => callback(index, element));
  }
}
