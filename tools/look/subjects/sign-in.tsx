import { CompoundADManager } from '#script/activity/CompoundADManager';
import { SignInStatus, SignModel } from '#script/activity/signIn/SignModel';
import { Grade } from '#script/data/grades';
import { PopupResPath } from '#script/data/paths';
import { homeMap } from '../map.tsx';
import { popup } from '../popup.tsx';

const COINS = [10, 10, 20, 20, 30, 30, 50];
const TODAY = 2;
const { SIGNED_IN, NOT_SIGN_IN, CANT_SIGN_IN } = SignInStatus;

/** Two days were fetched, the third waits. */
export default popup({
  path: PopupResPath.SignPopup,
  view: 'SignPopup',
  below: homeMap(Grade.PrimarySchool1, 6),
  // The home page has asked the backend before.
  fill() {
    CompoundADManager.Instance.signActivityIDs = ['look'];
    CompoundADManager.Instance.signModel = new SignModel('look', {
      rewardCount: COINS.length,
      userAccumulatedCount: TODAY,
      totalAwardAvailable: true,
      totalAwardDetail: [{ code: 'coin', count: 100 }],
      day: COINS.map((count, dayIndex) => ({
        dayIndex,
        signInStatus: dayIndex < TODAY ? SIGNED_IN : dayIndex === TODAY ? NOT_SIGN_IN : CANT_SIGN_IN,
        awardReceived: dayIndex < TODAY,
        awardDetail: [{ code: 'coin', count }],
      })),
    });
  },
});
