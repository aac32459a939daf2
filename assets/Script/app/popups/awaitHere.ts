import { BlockInput, director, frame, Node } from '#engine';
import { addPopup } from '../layers/LayerManager.ts';
import { UIManager } from '../layers/UIManager.ts';
import { SceneManager } from '../scenes/SceneManager.ts';
import type { BaseView } from '../views/BaseView.ts';
import { ToastManager } from './ToastManager.ts';

/** Seconds after which another tap calls the wait off. */
const PATIENCE = 5;

/** Lies over the screen while a tap waits for its answer. What opens by itself waits too. */
let veil: Node | undefined;

/**
 * For a tap whose answer comes over the network. A word tells that it was heard, and until then no other tap counts.
 * Gives nothing when the wait was called off, or the view has gone.
 */
export async function awaitHere<T>(view: BaseView | null, ask: () => Promise<T>): Promise<T | undefined> {
  if (veil?.isValid) return undefined;
  const ours = layVeil();
  void ToastManager.Instance.showWhile('请稍等', () => ours.isValid);
  try {
    const answer = await ask();
    const isHere = !view || (view.isValid && view.node.activeInHierarchy);
    return ours.isValid && isHere && !SceneManager.Instance.isLoadingScene() ? answer : undefined;
  } finally {
    ours.destroy();
  }
}

function layVeil(): Node {
  const since = frame.time;
  const { queue } = UIManager.Instance;
  const ours = new Node('Veil').setSize(director.width, director.height);
  veil = ours;
  queue.hold(ours);
  // Also when the wait is called off.
  ours.once('destroyed', () => queue.release(ours));
  veil.addComponent(BlockInput);
  veil.on('touch-start', () => frame.time - since > PATIENCE && veil?.destroy());
  addPopup(veil);
  return veil;
}
