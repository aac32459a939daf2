import { director, type Point, type Prefab } from '#engine';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { Singleton } from '../../data/Singleton.ts';
import { UtilMath } from '../../data/tools/UtilMath.ts';
import { FireworkView, type Flight } from './FireworkView.ts';

export enum FireworkNameEnum {
  WhiteFlower = 0,
  FiveStar = 1,
  Dada = 2,
}
const { WhiteFlower, FiveStar, Dada } = FireworkNameEnum;

/** Without a target it is one of three points across the screen. */
type Shot = Omit<Flight, 'to'> & { to?: Point };

/** Fires single fireworks, and mixtures of them. */
export class FireworkManager extends Singleton {
  static get Instance(): FireworkManager {
    return FireworkManager.GetInstance(FireworkManager);
  }

  /** Part of the screen's width where the last of a mixture burst: the next one bursts elsewhere. */
  private last = 0;

  FireCraftWhiteFlower(shot: Shot): void {
    this.FireCraftRandom(WhiteFlower, shot);
  }

  FireCraftFiveStar(shot: Shot): void {
    this.FireCraftRandom(FiveStar, shot);
  }

  FireCraftMung(shot: Shot): void {
    this.FireCraftRandom(Dada, shot);
  }

  FireCraftRandom(kind: FireworkNameEnum, shot: Shot): void {
    void fire(kind, { ...shot, to: shot.to ?? place(UtilMath.randRangeArray([...ACROSS])!) });
  }

  /** By turns to the left and to the right. */
  FireCraftWhiteAndFiveStarRandomLeftRight(shot: Shot, roundTimes: number): void {
    this.mix([WhiteFlower, FiveStar], SIDES, shot, roundTimes);
  }

  FireCraftWhiteAndFiveStarRandom(shot: Shot, roundTimes: number): void {
    this.mix([WhiteFlower, FiveStar], ACROSS, shot, roundTimes);
  }

  FireCraftSingleRandom(shot: Shot, roundTimes: number): void {
    this.mix([WhiteFlower, FiveStar, Dada], ACROSS, shot, roundTimes);
  }

  /** One of each kind. */
  FireCraftAFreeRandom(shot: Shot, roundTimes: number): void {
    for (let i = 0; i < roundTimes; i++)
      for (const kind of [WhiteFlower, FiveStar, Dada]) this.FireCraftRandom(kind, shot);
  }

  /** Three of each kind. */
  FireCraftMultiple(shot: Shot, roundTimes: number): void {
    this.FireCraftAFreeRandom(shot, 3 * roundTimes);
  }

  private mix(kinds: FireworkNameEnum[], places: readonly number[], shot: Shot, times: number): void {
    for (let i = 0; i < times; i++) {
      this.last = UtilMath.randRangeArray(places.filter((each) => each !== this.last))!;
      this.FireCraftRandom(UtilMath.randRangeArray(kinds)!, { ...shot, to: place(this.last) });
    }
  }
}

const SIDES = [1 / 3, 2 / 3];
const ACROSS = [1 / 2, ...SIDES];
const place = (part: number): Point => ({ x: director.width * part, y: director.height / 2 });

async function fire(kind: FireworkNameEnum, flight: Flight): Promise<void> {
  const prefab = await SceneManager.Instance.resLoader.load<Prefab>(
    `Prefabs/Firework/FireworkKind${kind + 1}`,
  );
  await prefab?.instantiate().getComponent(FireworkView)?.FireCarft(flight);
}
