import { assets, defineFigures, director } from '#engine';
import { persistently } from '#engine/assets/persistently';
import { openPage } from '#engine/page';
import firstScene from './firstScene.tsx';
import * as bean from './resources/Figures/loading.ts';
import { sceneOf } from './Scene/sceneOf.ts';

/** First the launch picture, with as little as it needs; the game comes while it is looked at. */
async function start() {
  defineFigures({ 'Figures/loading.ts': bean }, '');
  const scene = sceneOf(firstScene);
  // Asked for before the renderer starts, which keeps the page busy for a while; the bean's parts would come too late.
  const pictures = ['Texture/mascot/body', ...scene.needs].map((path) => assets.load(path));
  await Promise.all([openPage(document.querySelector('canvas')!), ...pictures]);
  director.launch('AppStart', scene.build());
  await new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn)));

  const { startGame } = await persistently(() => import('./game.ts'));
  await startGame();
}

// Where the browser is too old, the page says so.
if (document.querySelector('#loading p[hidden]')) void start();
