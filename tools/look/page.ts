import { assets, build, director, Node } from '#engine';
import { fonts } from '#engine/assets/fonts';
import { openPage } from '#engine/page';
import { defineResources } from '../../assets/resources/index.ts';

const subjects = import.meta.glob('./subjects/*.tsx');

/** Shows the prefab or scene that the address names, and offers the stage to the script that looks at it. */
async function show(name: string): Promise<void> {
  defineResources();
  await openPage(document.querySelector('canvas')!);
  await fonts.loadAll();
  const subject = subjects[`./subjects/${name}.tsx`];
  if (subject) {
    const { default: element } = (await subject()) as { default: Parameters<typeof build>[0] };
    stand(build(element));
  } else {
    const prefab = await assets.load(name, 'prefab');
    if (prefab) stand(prefab.instantiate());
    else throw new Error(`nothing to look at: "${name}"`);
  }
}

function stand(node: Node): void {
  const canvas = new Node('Canvas');
  canvas.addChild(node);
  director.launch('Look', [canvas]);
}

Object.assign(window, {
  stage: director,
  look: show(new URLSearchParams(location.search).get('show') ?? ''),
});
