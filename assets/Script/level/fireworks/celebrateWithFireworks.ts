import { director, type Node, type Point } from '#engine';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import type { Run } from '../../question/frame/Run.ts';
import { FireworkManager } from './FireworkManager.ts';

/** Fireworks for so many right answers in a row, in the given sky: from the fifth on the bean joins in. */
export async function celebrateWithFireworks(
  run: Run,
  from: Point,
  combo: number,
  parent: Node | null = null,
): Promise<void> {
  const fireworks = FireworkManager.Instance;
  const shot = {
    from,
    parent,
    offset: { x: 0, y: CommonTools.Instance.getIsPad() ? 250 : 400 },
    seconds: 0.5,
  };
  if (combo < 1 || combo > 10) return;
  if (combo === 3) fireworks.FireCraftFiveStar(shot);
  else if (combo < 5) fireworks.FireCraftWhiteFlower(shot);
  else fireworks.FireCraftMung({ ...shot, to: { x: director.width / 2, y: director.height / 2 } });
  for (let more = combo - 5; more > 0; more--) {
    await run.wait(0.2);
    fireworks.FireCraftWhiteAndFiveStarRandomLeftRight(shot, 1);
  }
}
