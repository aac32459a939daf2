import { assets, build, director, type Element, Node } from '#engine';
import { fonts } from '#engine/assets/fonts';
import { openPage } from '#engine/page';
import { TopicWithPrefabMap } from '#script/data/questions/topicTypes';
import { defineResources } from '../../assets/resources/index.ts';
import { defineScenes } from '../../assets/Scene/index.ts';

const subjects = import.meta.glob<{ default: Element }>('./subjects/*.tsx');

const scenes = import.meta.glob('../../assets/Scene/*.tsx');

/** Shows what the address names, and offers the stage to the script that looks at it. */
async function show(name: string): Promise<void> {
  defineResources();
  defineScenes();
  await openPage(document.querySelector('canvas')!);
  await fonts.loadAll();
  if (`../../assets/Scene/${name}.tsx` in scenes) {
    await director.loadScene(name);
    return;
  }
  const canvas = new Node('Canvas');
  canvas.addChild(await make(name));
  director.launch('Look', [canvas]);
}

/** A subject of this tool, the screen of a question type by its number, or a prefab by its path. */
async function make(name: string): Promise<Node> {
  const subject = subjects[`./subjects/${name}.tsx`];
  if (subject) return build((await subject()).default);
  const screen = TopicWithPrefabMap.get(Number(name));
  const prefab = await assets.load(screen ? `Prefabs/TopicViews/${screen}` : name, 'prefab');
  if (!prefab) throw new Error(`nothing to look at: "${name}"`);
  return prefab.instantiate();
}

Object.assign(window, {
  stage: director,
  look: show(new URLSearchParams(location.search).get('show') ?? ''),
});
