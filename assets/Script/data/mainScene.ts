/** Tabs of the main scene. */
export enum COREPAGE {
  HomePage = 0,
  PVPPage = 1,
  ParentsCenterPage = 3,
}

/** Where the main scene was entered from. */
export enum MainSceneReffer {
  UNKNOWN = 0,
  APPStart = 1,
  PVEBack = 2,
  PVEResult = 3,
  RatingTest = 4,
  RatingTestBack = 5,
  Login = 6,
  Logout = 7,
}
