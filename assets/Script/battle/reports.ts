import { SchoolAgeGradeNameArray } from '../data/grades.ts';
import { tumi } from '../net/tumi.ts';
import { UserCenter } from '../user/UserCenter.ts';

type Properties = Record<string, unknown>;

// What the screens of the king battle tell of themselves.

export function seen(screen: string, more: Properties = {}): void {
  tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: screen, ...more });
}

export function tapped(screen: string, element: string, more: Properties = {}): void {
  tumi.sensors.trackEvent('$AppClick', { $screen_name: screen, $element_name: element, ...more });
}

const standing = () => UserCenter.Instance.userModel.pvpModel;

export const rankTag = () => standing().getTrackDanName();
export const gradeName = () => SchoolAgeGradeNameArray[standing().Grade - 1];
