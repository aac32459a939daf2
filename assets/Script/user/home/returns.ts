import { director } from '#engine/core/director';
import { after, wait } from '#engine/core/wait';
import { isOffline } from '../../app/networkState.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { SceneName } from '../../data/paths.ts';

/** Seconds for which the game has to be looked at: phones are switched on and off. */
const GLANCE = 1;
/** Seconds between two notices. */
const PAUSE = 30;

let today = new Date().toDateString();
let isDue = false;
let isNewDay = false;
let latest = 0;
let stop = () => {};

/** The child is on one of the main scene's pages, where nothing runs that a change could disturb. */
export const isHome = () =>
  director.sceneName === SceneName.MainScene &&
  !PopupManager.Instance.hasPopup() &&
  !SceneManager.Instance.isLoadingScene();

/** The child may have opened something. False when another scene has come by then, which draws everything anew. */
export async function untilHome(): Promise<boolean> {
  const { scene } = director;
  while (director.scene === scene && !isHome()) await wait(GLANCE);
  return director.scene === scene;
}

/** Another date may come at midnight, or while the game is out of sight. */
export function noticeNewDay(): void {
  const date = new Date().toDateString();
  if (date === today) return;
  today = date;
  isNewDay = true;
  eventCenter.emit('NewDay');
  noticeReturn();
}

function noticeReturn(): void {
  isDue = true;
  tellSoon();
}

/** Whoever comes back in the middle of something is told of once it has ended. */
function tellSoon(): void {
  if (!isDue) return;
  stop();
  const pause = PAUSE - Math.abs(Date.now() - latest) / 1000;
  stop = after(isNewDay ? GLANCE : Math.max(GLANCE, pause), tell);
}

function tell(): void {
  if (!isHome() || isOffline()) return;
  isDue = false;
  latest = Date.now();
  const hasNewDay = isNewDay;
  isNewDay = false;
  eventCenter.emit('BackHome', hasNewDay);
}

director.events.on('show', () => {
  noticeNewDay();
  noticeReturn();
});
director.events.on('online', noticeReturn);
director.events.on('scene-launched', tellSoon);
eventCenter.on('OnViewClose', tellSoon);
