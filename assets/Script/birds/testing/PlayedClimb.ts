import { travelRows } from '#curriculum';
import { assets, Button, director, type Element, Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import rescueScene from '../../../Scene/PVESceneActivityBird.tsx';
import raceScene from '../../../Scene/PVESceneBird.tsx';
import { sceneOf } from '../../../Scene/sceneOf.ts';
import { UIManager } from '../../app/layers/UIManager.ts';
import { EventQuestion, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import type { LevelEndRecord } from '../../data/levels.ts';
import { SceneName } from '../../data/paths.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { loadFormulaElements } from '../../question/testing/formulaElements.ts';
import type { LongClimb } from '../../question/views/tree/race/LongClimb.ts';
import treeChild from '../../question/views/tree/tree.child.ts';
import { PVEModel } from '../../user/progress/PVEModel.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { BirdGameController } from '../run/BirdGameController.ts';

const games: Record<'rescue' | 'race', { name: string; scene: Element }> = {
  rescue: { name: SceneName.PVESceneActivityBird, scene: rescueScene },
  race: { name: SceneName.PVESceneBird, scene: raceScene },
};

/** Buttons on the way to the first question, and from one result to the next run. */
const WAYS = ['btn_positive', 'ButtonTryAgain', 'ButtonBack', 'guideTouchLayer', 'btnStartGame'];

/** Of the latest climb only. */
const listener = {};

/** One of the bird games as a child plays it, but without a browser or a backend. */
export class PlayedClimb {
  readonly stage = new Stage();
  /** Runs that came to their end, with the results of their answers. */
  readonly runs: { record: LevelEndRecord; results: boolean[] }[] = [];

  /** Answers that were given in this run, though the last may not have counted yet. */
  answered = 0;
  private results: boolean[] = [];

  /** `send` is the backend. */
  static async start(
    game: keyof typeof games,
    send: (endpoint: unknown, body?: object) => unknown = () => undefined,
  ): Promise<PlayedClimb> {
    await loadFormulaElements();
    for (const { name, scene } of Object.values(games))
      director.defineScene(name, async () => sceneOf(scene));
    director.defineScene(SceneName.MainScene, async () => ({ build: () => [new Node('Canvas')], needs: [] }));
    const { name, scene } = games[game];
    await Promise.all(sceneOf(scene).needs.map((path) => assets.load(path)));
    const sendRequest = async (endpoint: unknown, body?: object) => send(endpoint, body);
    const tryRequest = async (endpoint: unknown, body?: object) => ({
      code: 'SUCCESS',
      data: await send(endpoint, body),
    });
    tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest, tryRequest });
    UIManager.Instance.clearAllLayerView();
    PVETopicDataManager.Instance.analysisTravelData(travelRows());
    UserCenter.Instance.init();
    UserCenter.Instance.userModel.pveModel = new PVEModel();
    const climb = new PlayedClimb(name);
    director.launch(name, sceneOf(scene).build());
    return climb;
  }

  private constructor(private readonly sceneName: string) {
    const forget = () => {
      this.results = [];
    };
    eventCenter.targetOff(listener);
    eventCenter.on(EventQuestion.OnGetTotalResult, (isRight) => this.results.push(isRight), listener);
    eventCenter.on(TumiCustomEvent.PVEGameAgainStart, forget, listener);
    eventCenter.on(
      TumiCustomEvent.PVEGameEnd,
      (record) => this.runs.push({ record, results: this.results }),
      listener,
    );
  }

  /** Somebody who has left comes back. */
  async returnIfGone(): Promise<void> {
    if (director.sceneName !== SceneName.MainScene) return;
    this.results = [];
    await director.loadScene(this.sceneName);
  }

  get controller(): BirdGameController {
    return director.scene!.getComponentInChildren(BirdGameController)!;
  }

  get view(): LongClimb {
    return this.controller.PVEGameTopic_component as LongClimb;
  }

  /** A question waits for its answer, and nothing lies above it. */
  get canAnswer(): boolean {
    const controller = director.scene?.getComponentInChildren(BirdGameController);
    const view = controller?.PVEGameTopic_component as LongClimb | null | undefined;
    return (
      !!view &&
      !controller!.pauseTime &&
      !view.locked &&
      view.options.length > 0 &&
      view.options.every(({ canClick }) => canClick) &&
      !UIManager.Instance.getOpenUICount()
    );
  }

  async answer(isRight: boolean): Promise<void> {
    this.answered++;
    await treeChild.answer(
      { stage: this.stage, view: this.view, topic: this.controller.currentTopic! },
      isRight,
    );
  }

  /** The next step of a child who knows the way. */
  async goOn(isRight = true): Promise<void> {
    if (this.canAnswer) {
      await this.answer(isRight);
      return;
    }
    const buttons = director.world
      .getComponentsInChildren(Button)
      .filter(({ node }) => node.activeInHierarchy);
    const way = WAYS.map((name) => buttons.find(({ node }) => node.name === name)).find((button) => button);
    if (way) await this.stage.tap(way.node);
    await this.stage.advance(0.2);
  }
}
