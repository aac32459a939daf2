import { Component, type Label, type Node, type Sprite } from '#engine';
import { services } from '../../data/services.ts';

/** A picture that the operators put up, with what a tap does. */
export interface Offer {
  adId: string;
  name: string;
  imageUrl: string;
  /** The parent has followed it. */
  hasADReaded(): boolean;
  /** Counts that it was shown. */
  saveAdLocalData(): void;
  enable(): boolean;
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
  getBannerADModels?(): Offer[] | null;
  getLinkCourseADModel?(): Offer[] | null;
  getVideoADModels?(): VideoOffer[] | null;
  /** The coin sign-in that runs, if any, and whether it has news. */
  curentSignActivityID?(): string | undefined;
  hasUnCheckSign?(): boolean;
}

export const offers = () => services.CompoundADManager as Offers | undefined;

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
