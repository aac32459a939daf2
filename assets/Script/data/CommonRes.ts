import { Singleton } from './Singleton.ts';
import { services } from './services.ts';

/** Shared data that several screens wait for. */
export class CommonRes extends Singleton {
  static get Instance(): CommonRes {
    return CommonRes.GetInstance(CommonRes);
  }

  /** Brings the king-battle season into the user model; never rejects: without an answer all stays as it was. */
  async loadPVPSeasonInfo(isQuiet = false): Promise<void> {
    const response = await services.seasonInfo(isQuiet).catch((error) => console.error(error));
    if (response) console.log(`获取赛季信息成功: ${JSON.stringify(response)}`);
    else console.log('获取赛季信息失败');
    const season = services.userModel()?.pvpModel;
    if (!season || !response) return;
    season.CurSportsSeason = response.data?.currentSeason ?? 1;
    season.CurSportsSeasonTime = response.data?.seasonCountdown ?? 20;
  }
}

Object.assign(globalThis, { CommonRes });
