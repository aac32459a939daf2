import type { Component, Node } from '#engine';
import { BuiltGame, beginAtTerm, leaveLevel } from '../BuiltGame.ts';
import { median, tell } from './tell.ts';

// How long a child waits after the tap on the map, on the built game and a backend on this machine.

interface Game {
  tumi: { node: Node };
  userModel: { pveModel: { CurrentLevel: number } };
}
interface LevelButton extends Component {
  data?: { idx: number };
}

const ROUNDS = 5;
/** From the end of the countdown, or of the bean's words, to the first question that takes an answer. */
const FADE = 300;

const game = await BuiltGame.start();
const page = await game.openPhone();
await page.goto('/');
await beginAtTerm(page);
await leaveLevel(page);
const times: number[] = [];

/** The level at which the child stands. */
async function tapLevel(): Promise<void> {
  const { x, y } = await page.evaluate(() => {
    const { tumi, userModel } = window as unknown as Game;
    const world = tumi.node.parent!;
    const level = world
      .getComponentsInChildren<LevelButton>('PageHomeNewLevelButton')
      .find(({ node, data }) => node.activeInHierarchy && data?.idx === userModel.pveModel.CurrentLevel)!;
    const scale = innerWidth / world.width;
    const { worldPosition: at } = level.node;
    return { x: at.x * scale, y: (world.height - at.y) * scale };
  });
  await page.mouse.click(x, y);
}

for (let i = 0; i <= ROUNDS; i++) {
  // The map comes to rest.
  await page.waitForTimeout(1500);
  await tapLevel();
  const start = Date.now();
  await page.waitForFunction(() => {
    const world = (window as unknown as Game).tumi.node.parent!;
    const begins = ['countDown_balloon/Sprite', 'TopicTargetPopup', 'TopicTargetPopup_97'];
    return [...world.walk()].some(
      (node) =>
        node.name === 'Canvas' &&
        begins.some((name) => {
          const found = node.getChildByName(name) ?? node.getChildByName(`Game/${name}`);
          return found?.activeInHierarchy;
        }),
    );
  });
  times.push(Date.now() - start + FADE);
  await leaveLevel(page);
}
// The first one loads what the others have.
const [first, ...later] = times;
const usual = median(later);
tell(
  'tap on the map to the first question, without its countdown',
  `${usual} ms, ${first} ms the first time`,
  'at most 800 ms',
  usual <= 800,
);
await game.stop();
