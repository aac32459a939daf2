import { topicsOf, travelRows } from '#curriculum';
import type { TopicRequest } from '#curriculum/rows';
import { titleRows } from '#curriculum/titles';
import { travels } from '#curriculum/travels';
import { assets, director, Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import scene from '../../../Scene/PVEScene.tsx';
import { sceneOf } from '../../../Scene/sceneOf.ts';
import { UIManager } from '../../app/layers/UIManager.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import type { LevelEndRecord } from '../../data/levels.ts';
import { SceneName } from '../../data/paths.ts';
import { silence } from '../../data/testing/silence.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { loadFormulaElements } from '../../question/testing/formulaElements.ts';
import { PVEModel } from '../../user/progress/PVEModel.ts';
import { completeSession } from '../../user/session/session.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { LevelPlayer } from './LevelPlayer.ts';

interface Wish {
  /** 1 and 2 are practice, 3 is the challenge. */
  order?: number;
  questions?: number;
  seed?: string;
  size?: { width?: number; height?: number };
}

/** Of the latest level only. */
const listener = {};

/** A level as a child plays it, with the curriculum's questions of one type, but without a browser or a backend. */
export class PlayedLevel extends LevelPlayer {
  readonly records: LevelEndRecord[] = [];
  /** For questions; each gets others. */
  readonly requests: TopicRequest[] = [];

  static async start(type: number, wish?: Wish): Promise<PlayedLevel> {
    await loadFormulaElements();
    await Promise.all(sceneOf(scene).needs.map((path) => assets.load(path)));
    director.defineScene(SceneName.PVEScene, async () => sceneOf(scene));
    director.defineScene(SceneName.MainScene, async () => ({ build: () => [new Node('Canvas')], needs: [] }));
    return new PlayedLevel(type, wish);
  }

  private constructor(type: number, { order = 1, questions = 10, seed = 'player', size }: Wish = {}) {
    UIManager.Instance.clearAllLayerView();
    super(new Stage(size));
    silence();
    const travel = travels.find((each) => each.type === type);
    if (!travel) throw new Error(`no level has questions of type ${type}`);
    const sendRequest = async (endpoint: unknown, request?: object) => {
      if (endpoint !== HttpAPI.getTopicData) return undefined;
      const count = this.requests.push(request as TopicRequest);
      return topicsOf(request as TopicRequest, `${seed} ${count}`).slice(0, questions);
    };
    tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest });

    const map = PVETopicDataManager.Instance;
    map.analysisTravelData(travelRows());
    map.parseTitleData(titleRows());
    map.cachedTopicData = [];
    const { gradeType, travelId } = travel.row;
    UserCenter.Instance.init();
    // The main scene has loaded its tables.
    UserCenter.Instance.userModel.isFirstLogin = false;
    const progress = new PVEModel();
    progress.CurrentLevel = map.getTravelByTravelID(gradeType, travelId)!.idx;
    progress.order = order;
    UserCenter.Instance.userModel.pveModel = progress;
    completeSession();

    eventCenter.targetOff(listener);
    eventCenter.on(TumiCustomEvent.PVEGameEnd, (record) => this.records.push(record), listener);
    director.launch(SceneName.PVEScene, sceneOf(scene).build());
  }
}
