import { assets, build, director, type Element, frame, Label, Node, type Point } from '#engine';
import { fonts } from '#engine/assets/fonts';
import { arriving } from '#engine/assets/modules';
import { openPage } from '#engine/page';
import { ConfigManagr } from '#script/data/config/ConfigManagr';
import { SceneName } from '#script/data/paths';
import { TopicViewBase } from '#script/question/frame/TopicViewBase';
import { UserCenter } from '#script/user/UserCenter';
import '../../assets/parts.ts';
import { defineResources } from '../../assets/resources/index.ts';
import { defineScenes } from '../../assets/Scene/index.ts';
import { loadView, showQuestion } from './question.tsx';

const subjects = import.meta.glob<{ default: Element }>('./subjects/*.tsx');

const scenes = import.meta.glob('../../assets/Scene/*.tsx');

/** Shows what the address names, and offers the stage to the script that looks at it. */
async function show({ show: name = '', ...wanted }: Record<string, string>): Promise<void> {
  defineResources();
  defineScenes();
  await openPage(document.querySelector('canvas')!);
  await fonts.loadAll();
  // Many screens look at who plays: a guest who has just come.
  UserCenter.Instance.init();
  await ConfigManagr.loadAllBin();
  if (`../../assets/Scene/${name}.tsx` in scenes) {
    await director.loadScene(name);
    return;
  }
  const canvas = new Node('Canvas');
  const type = Number(name);
  // Scenes play on after an answer only in a level.
  director.launch(type ? SceneName.PVEScene : 'Look', [canvas]);
  const node = type ? await loadView(type) : await make(name);
  if (node.getComponent(TopicViewBase)) showQuestion(canvas, node, type || 1, wanted);
  else canvas.addChild(node);
}

/** A subject of this tool, or a prefab by its path. */
async function make(name: string): Promise<Node> {
  const subject = subjects[`./subjects/${name}.tsx`];
  if (subject) return build((await subject()).default);
  const prefab = await assets.load(name, 'prefab');
  if (!prefab) throw new Error(`nothing to look at: "${name}"`);
  return prefab.instantiate();
}

function find(path: string): Node {
  for (const node of director.world.walk()) {
    const found = node.name === path ? node : node.getChildByName(path);
    if (found) return found;
  }
  throw new Error(`nothing named "${path}"`);
}

const STEP = 1 / 30;

performance.setResourceTimingBufferSize(10_000);

const stage = {
  look: show(Object.fromEntries(new URLSearchParams(location.search))),
  /** The middle of a node, from the screen's upper left corner. */
  placeOf(path: string): Point {
    const { x, y, width, height } = find(path).boxInWorld;
    return { x: x + width / 2, y: director.height - y - height / 2 };
  },
  /** Plays so many seconds of the game, however busy the machine is. */
  async wait(seconds: number): Promise<void> {
    for (let left = seconds; left > 0; left -= STEP) {
      frame.advance(STEP);
      while (arriving.size) await Promise.allSettled(arriving);
      await new Promise((resolve) => setTimeout(resolve));
    }
  },
  /** Plays until nothing more has been asked for in a while: popups and pictures come late on a busy machine. */
  async settle(): Promise<void> {
    const asked = () => performance.getEntriesByType('resource').length;
    for (let known = -1, quiet = 0; quiet < 4; ) {
      const now = asked();
      quiet = now === known ? quiet + 1 : 0;
      known = now;
      await stage.wait(0.3);
      await new Promise((resolve) => setTimeout(resolve, 500));
    }
  },
  write(path: string, text: string): void {
    find(path).getComponent(Label)!.text = text;
  },
};

/** What the script that looks at the page may ask of it. */
export type LookPage = typeof stage;
Object.assign(window, { stage });
