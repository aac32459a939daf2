/** What of a child's guides follows them to other devices. */
export interface PlayerGuideData {
  /** The opening story. */
  Plot: boolean;
  /** The guide of the practice streak: "1" once it has played. */
  FlameGuide: string | false;
  /** When the practice streak last opened by itself: milliseconds, as text. */
  FlameLastOpenTime: string;
  GuideStep: boolean;
  SP51GuideData: { BigMap: boolean; LevelHand: boolean; LevelStatus: boolean };
  /** The child's place on the level map. */
  CurrentLevel?: string;
}

/** The backend's record may lack fields, and have others. */
export type ServerGuideData = Partial<PlayerGuideData>;

/** A guide that has played anywhere has played; the account's own place stays, or the backend's where it has one. */
export function merge(guest: PlayerGuideData, player: PlayerGuideData): PlayerGuideData;
export function merge(
  guest: PlayerGuideData,
  player: PlayerGuideData,
  server: ServerGuideData,
): ServerGuideData;
export function merge(guest: PlayerGuideData, player: PlayerGuideData, server?: ServerGuideData) {
  const onDevice = join(player, guest);
  return server ? join(server, onDevice) : onDevice;
}

export const isSame = (one: object, other: object) => JSON.stringify(one) === JSON.stringify(other);

/** `base` with all that `more` has beyond it. */
function join(base: ServerGuideData, more: ServerGuideData): ServerGuideData {
  const joined: ServerGuideData = {
    ...base,
    Plot: base.Plot || more.Plot,
    FlameGuide: base.FlameGuide || more.FlameGuide,
    GuideStep: base.GuideStep || more.GuideStep,
  };
  const [map, moreMap] = [base.SP51GuideData, more.SP51GuideData];
  if (map)
    joined.SP51GuideData = {
      ...map,
      BigMap: map.BigMap || !!moreMap?.BigMap,
      LevelHand: map.LevelHand || !!moreMap?.LevelHand,
      LevelStatus: map.LevelStatus || !!moreMap?.LevelStatus,
    };
  const time = base.FlameLastOpenTime;
  if (time !== undefined && Number(more.FlameLastOpenTime) > Number(time))
    joined.FlameLastOpenTime = more.FlameLastOpenTime;
  return joined;
}
