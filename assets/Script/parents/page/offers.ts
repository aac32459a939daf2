import { Component, type Label, type Node, type Sprite } from '#engine';
import type { PositionAd } from '../../data/managers.ts';
import { services } from '../../data/services.ts';

/** An invitation that keeps its mark until the parent has followed it. */
export interface Offer extends PositionAd {
  imageUrl: string;
  hasADReaded(): boolean;
}

export interface VideoOffer {
  adId: string;
  title: string;
  describe: string;
  imageUrl: string;
  videoUrl: string;
}

/** What the operators have put up; null while it is on its way. */
interface Offers {
  getBannerADModels(): Offer[] | null;
  getLinkCourseADModel(): Offer[] | null;
  getVideoADModels(): VideoOffer[] | null;
  /** The coin sign-in that runs, if any, and whether it has news. */
  curentSignActivityID(): string | undefined;
  hasUnCheckSign(): boolean;
}

export const offers = () => services.CompoundADManager as unknown as Offers;

/** An invitation in the carousel or among the course offers. */
export class CompoundADBannerItem extends Component {
  imageCover!: Sprite;
  /** Until it was followed. */
  mark!: Node;
}

/** A film to watch. */
export class CompoundADVedioItem extends Component {
  videoCover!: Sprite;
  videoTitle!: Label;
  videoDesc!: Label;
  videoBtn!: Node;
}
