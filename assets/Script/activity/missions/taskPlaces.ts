/*
 * Gives tasks their spoken clip and, where there is one, the action that takes the child to the
 * place where the task is done. An action moves the map to the child's current layer, switches the
 * home tab through an event, opens a popup or calls a registered service. Clips and paths are read
 * while the table is built, but each `go` is a function and does nothing until it is called.
 */
import { type Component, director } from '#engine';
import type { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { HomeEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { COREPAGE } from '../../data/mainScene.ts';
import { PopupResPath } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import { TaskName } from '../../user/activities/ActivityConfig.ts';

interface TaskPlace {
  /** Says the task. */
  voice: string;
  /** Leads to where it is done. */
  go?(): void;
  /** What opens there, loaded while the child still looks at the task. */
  popup?: string;
}

interface HomeMap extends Component {
  readonly currentUserLayer: number;
  forceFocusToLayer(layer: number, seconds: number): void;
}

interface VideoList extends PopupBaseView {
  SetReferrer(referrer: string): void;
}

const clips = AudioClips.Instance;
const { TeachingVideoList, PageBookPrint } = PopupResPath;

function showLevel(seconds: number): void {
  // Without a scene, or without a home map in it, the optional chains end here and nothing moves.
  const map = director.scene?.getComponentInChildren<HomeMap>('PageHomeNew');
  map?.forceFocusToLayer(map.currentUserLayer, seconds);
}

const goToBattles = () => eventCenter.emit(HomeEvent.switchTab, COREPAGE.PVPPage);

/**
 * `satisfies` makes the compiler demand an entry for each task but `SaveBird`, while the wider
 * declared type makes readers handle a task without one.
 */
export const taskPlaces: Partial<Record<TaskName, TaskPlace>> = {
  [TaskName.PracticeOneLevel]: { voice: clips.activity_22, go: () => showLevel(0) },
  [TaskName.WatchKnowledgeVideo]: {
    voice: clips.activity_14,
    popup: TeachingVideoList,
    go: () =>
      PopupManager.Instance.Popup<VideoList>(TeachingVideoList, 'TeachingVideoList', (list) =>
        list?.SetReferrer('活动去完成按钮'),
      ),
  },
  [TaskName.UsePhotoJudging]: { voice: clips.activity_20, go: () => services.openPhotograph() },
  [TaskName.JoinKingBattle]: { voice: clips.activity_12, go: goToBattles },
  [TaskName.PracticeAccuracy80]: { voice: clips.activity_18, go: () => showLevel(0.5) },
  [TaskName.ViewWorkbook]: {
    voice: clips.activity_13,
    popup: PageBookPrint,
    go: () => PopupManager.Instance.Popup(PageBookPrint, 'PageBookPrint'),
  },
  [TaskName.StudyThreeMinutes]: { voice: clips.activity_24 },
  [TaskName.WinKingBattle]: { voice: clips.activity_23, go: goToBattles },
} satisfies Record<Exclude<TaskName, TaskName.SaveBird>, TaskPlace>;
