import { type Node, type Prefab, tween } from '#engine';
import { CommonTools } from '../../data/tools/CommonTools.ts';

export interface CoinFlight {
  /** Where the coins appear. */
  startNode: Node;
  /** Where they fly, as it stands at the call. */
  endNode: Node;
  /** Amount to deliver; it goes down as coins arrive. */
  count: number;
  /** One coin. */
  prefab: Prefab;
  /** Stretches every duration; 1 by default. */
  timeScale?: number;
  /** At the first arrival. */
  startCallback?(): void;
  /** At every arrival, with the amount that this coin brings. */
  perComplete?(amount: number): void;
  /** After the last arrival. */
  complete?(): void;
}

const MOST_COINS = 30;
const WIDEST_BURST = 100;

/**
 * Coins burst out of one node and fly into another. Resolves with what the last coin brought, but not when the coins
 * are destroyed on their way: save the gold before calling this.
 */
export function collectionAni(params: CoinFlight): Promise<number> {
  const { startNode, endNode, count } = params;
  params.timeScale ||= 1;
  if (count < 1) {
    params.complete?.();
    return Promise.resolve(0);
  }
  const shown = Math.min(count, MOST_COINS);
  const batch = Math.ceil(count / shown);
  const radius = Math.min(shown * 20, WIDEST_BURST);
  const { x, y } = endNode.worldPosition;
  const end = startNode.toLocal(x, y);

  return new Promise((resolve) => {
    let isFirst = true;
    const arrive = (coin: Node) => {
      if (isFirst) params.startCallback?.();
      isFirst = false;
      const isLast = params.count <= batch;
      const amount = isLast ? params.count : batch;
      if (!isLast) params.count -= batch;
      params.perComplete?.(amount);
      coin.destroy();
      if (!isLast) return;
      params.complete?.();
      resolve(amount);
    };
    for (let i = 0; i * batch < count; i++) fly(params, i, radius, end, arrive);
  });
}

function fly(
  { startNode, prefab, timeScale: pace = 1 }: CoinFlight,
  index: number,
  radius: number,
  end: { x: number; y: number },
  arrive: (coin: Node) => void,
): void {
  const coin = startNode.addChild(prefab.instantiate());
  const spread = () => 2 * CommonTools.Instance.MathRandom() - 1;
  const burst = { x: Math.floor(spread() * radius), y: Math.floor(spread() * radius) };
  const angle = spread() * 60;
  const turn = index * 0.01 * pace;
  coin.setPosition(0, 0).scale = 0.2;
  coin.active = true;
  tween(coin)
    .delay(turn)
    .to(0.4 * pace, { ...burst, scale: 1, angle }, 'sineOut')
    .delay(turn)
    .to(0.5 * pace, { ...end, scale: 0.5, angle: 0 }, 'backIn')
    .call(() => arrive(coin))
    .start();
}
