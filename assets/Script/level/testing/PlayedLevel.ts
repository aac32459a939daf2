import { topicsOf, travelRows } from '#curriculum';
import type { TopicRequest } from '#curriculum/rows';
import { titleRows } from '#curriculum/titles';
import { travels } from '#curriculum/travels';
import { assets, Button, director, Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import scene from '../../../Scene/PVEScene.tsx';
import { sceneOf } from '../../../Scene/sceneOf.ts';
import { UIManager } from '../../app/layers/UIManager.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import type { LevelEndRecord } from '../../data/levels.ts';
import { SceneName } from '../../data/paths.ts';
import { KEYBOARD } from '../../data/questions/keys.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import type { Child } from '../../question/testing/child.ts';
import { loadFormulaElements } from '../../question/testing/formulaElements.ts';
import { PVEModel } from '../../user/progress/PVEModel.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { PVEGameController } from '../play/PVEGameController.ts';
import { keysFor } from './keys.ts';

const modules = import.meta.glob<{ default: Child }>('../../question/views/**/*.child.ts', { eager: true });
const children = new Map(
  Object.values(modules).flatMap(({ default: child }) => child.types.map((type) => [type, child] as const)),
);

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
export class PlayedLevel {
  readonly stage: Stage;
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
    const travel = travels.find((each) => each.type === type);
    if (!travel) throw new Error(`no level has questions of type ${type}`);
    const sendRequest = async (endpoint: unknown, request?: object) => {
      if (endpoint !== HttpAPI.getTopicData) return undefined;
      const count = this.requests.push(request as TopicRequest);
      return topicsOf(request as TopicRequest, `${seed} ${count}`).slice(0, questions);
    };
    tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest });
    UIManager.Instance.clearAllLayerView();
    this.stage = new Stage(size);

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

    eventCenter.targetOff(listener);
    eventCenter.on(TumiCustomEvent.PVEGameEnd, (record) => this.records.push(record), listener);
    director.launch(SceneName.PVEScene, sceneOf(scene).build());
  }

  get controller(): PVEGameController {
    return director.scene!.getComponentInChildren(PVEGameController)!;
  }

  /** A question waits for its answer, and nothing lies above it. */
  get canAnswer(): boolean {
    const controller = director.scene?.getComponentInChildren(PVEGameController);
    return (
      !!controller &&
      !controller.clickLock &&
      !controller.pauseTime &&
      !controller.asked.at(-1)?.isSolved &&
      !UIManager.Instance.getOpenUICount()
    );
  }

  /** The next step of a child who knows the way: answers right, or taps on to the next level. */
  async goOn(): Promise<void> {
    const { stage } = this;
    const ways = ['btn_positive', 'CenterBtn', 'RightBtn'].map((name) =>
      director.world
        .getComponentsInChildren(Button)
        .find(({ node }) => node.name === name && node.activeInHierarchy),
    );
    const way = ways.find((button) => button);
    if (this.canAnswer) await this.answer(true);
    else if (way) await stage.tap(way.node);
    else await stage.advance(0.3);
  }

  /** Until the question of that number, from 0, can be answered. */
  async question(index: number): Promise<void> {
    const { controller } = this;
    await this.stage.until(() => controller.currentTopicIndex === index && !controller.clickLock, 20);
  }

  /** Answers as a child does: on the keypad, or in the view's own way. */
  async answer(isRight: boolean): Promise<void> {
    const { stage, controller } = this;
    const { PVEGameTopic_component: view, currentTopic: topic } = controller;
    const child = children.get(topic!.type);
    const asked = controller.asked.at(-1)!;
    if (child && 'answer' in child)
      await child.answer({ stage, view: view!, topic: topic! }, isRight).catch((error) => {
        // What was tapped before may have answered the question meanwhile.
        if (!asked.state) throw error;
      });
    else if (controller.KeyboardView_component.node.active)
      await this.type(keysFor(child?.typed(topic!) ?? topic!.answer, isRight));
    else throw new Error(`nobody told how to answer type ${topic!.type}: it needs a file "….child.ts"`);
  }

  async type(signs: string): Promise<void> {
    for (const sign of signs) await this.press(sign);
    // With the last blank full it is judged already.
    const { clickLock, KeyboardView_component: keypad } = this.controller;
    if (!clickLock && keypad.Button_ok.activeInHierarchy) await this.press('ok');
  }

  private async press(sign: string): Promise<void> {
    const keypad = this.controller.KeyboardView_component;
    const key =
      sign === 'ok'
        ? keypad.Button_ok
        : sign === '.'
          ? keypad.DotClick.getChildByName('Button_dot')
          : keypad.getKeyNode(/\d/.test(sign) ? KEYBOARD.NUM : KEYBOARD.SYMBOL, sign);
    if (!key?.activeInHierarchy) throw new Error(`the keypad has no "${sign}"`);
    await this.stage.tap(key);
    await this.stage.advance(0.2);
  }
}
