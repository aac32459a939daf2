import { type Node, type Prefab, type Tween, tween } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import type { BaseView } from '../../app/views/BaseView.ts';
import { collectionAni } from '../../app/widgets/CoinCollect.ts';
import { letFly } from '../progress/unclaimedAwards.ts';
import { UserCenter } from '../UserCenter.ts';

interface Payment {
  /** However many they are, ten fly. */
  coins: number;
  startNode: Node;
  endNode: Node;
  /** Throbs as coins arrive; by default where they land. */
  throb?: Node;
  /** With the coins that have arrived so far. */
  onArrival?(arrived: number): void;
}

const FLYING = 10;
const PACE = 1.5;
/** Seconds. Without coins to show they are paid all the same. */
const PATIENCE = 1;
const THROB = 2 / 60;
const REST = 0.5;

/**
 * Coins fly on a popup, and half a second after the last one they are the child's. Whoever calls this has saved that
 * they are due: they are paid as well if the popup goes first.
 */
export async function payCoins(view: BaseView, payment: Payment): Promise<void> {
  const { coins, startNode, endNode, throb = endNode, onArrival } = payment;
  const child = UserCenter.Instance.userModel;
  const land = letFly(child, coins);
  let isPaid = false;
  const pay = () => {
    if (!isPaid && child === UserCenter.Instance.userModel) child.Gold += coins;
    isPaid = true;
    land();
  };
  if (!view.isValid) return pay();
  view.node.once('destroyed', pay);
  const { achivement_achivementpopup_coin_drop: drop, achivement_achivementpopup_coin_get: get } =
    AudioClips.Instance;
  void AudioController.Instance.playEffect(drop);
  const prefab = await Promise.race([view.resLoader.load<Prefab>('Prefabs/FlyCoin'), view.wait(PATIENCE)]);
  if (prefab) {
    let arrived = 0;
    let last: Tween<Node> | undefined;
    const { scale } = throb;
    const perComplete = () => {
      onArrival?.(Math.ceil((++arrived * coins) / FLYING));
      last?.stop();
      last = tween(throb)
        .to(THROB, { scale: scale * 1.1 })
        .to(THROB, { scale })
        .start();
      void AudioController.Instance.playEffect(get);
    };
    await collectionAni({ startNode, endNode, count: FLYING, prefab, timeScale: PACE, perComplete });
  }
  onArrival?.(coins);
  await view.wait(REST);
  pay();
}
