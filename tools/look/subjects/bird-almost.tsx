import type { ActiveBirdFailedResultPopup } from '#script/birds/run/ActiveBirdFailedResultPopup';
import { PopupResPath } from '#script/data/paths';
import type { Topic } from '#script/data/questions/Topic';
import { rescuer } from '../birds.ts';
import { popup } from '../popup.tsx';

export default popup<ActiveBirdFailedResultPopup>({
  path: PopupResPath.ActiveBirdFailedResultPopup,
  view: 'ActiveBirdFailedResultPopup',
  below: [],
  before: rescuer,
  fill: (view) => view.SuggestedKnowledgePoint({ chapter: 250 } as Topic),
});
