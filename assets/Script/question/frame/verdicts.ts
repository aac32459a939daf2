import { Figure, Label, type Node, type Point, type Tween, tween } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { FireworkEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { Blank, type Verdict } from './cells/Blank.ts';
import type { Run } from './Run.ts';

/** Seconds that a shake takes. */
export const SHAKE = 0.5;

/** Where nodes stood before they began to shake. */
const places = new WeakMap<Node, Point>();

/** A gentle "no", sideways and back. It ends where the node stood, also when it is cut off. */
export function shake(
  run: Run,
  node: Node,
  { axis = 'x', rounds = 1 }: { axis?: 'x' | 'y'; rounds?: number } = {},
): void {
  const place = places.get(node) ?? { x: node.x, y: node.y };
  places.set(node, place);
  const motion = tween(node);
  for (let i = 0; i < rounds; i++)
    for (const away of [-10, 10, -10, 10, 0])
      motion.to(SHAKE / 5, { [axis]: place[axis] + away }, 'sineInOut');
  void motion.play().then(() => {
    places.delete(node);
    node[axis] = place[axis];
  });
  void run.play(motion);
}

/** "Tap me": grows and shrinks, each time after so many seconds, until the tween is stopped. */
export function pulse(run: Run, node: Node, rest = 0): Tween<Node> {
  const motion = tween(node).delay(rest);
  for (const scale of [1.1, 0.9, 1]) motion.to(0.3, { scale }, 'sineInOut');
  void motion
    .repeatForever()
    .play()
    .then(() => {
      node.scale = 1;
    });
  void run.play(motion);
  return motion;
}

/** A glad "yes". */
export function hop(run: Run, node: Node): void {
  void run.play(tween(node).by(0.15, { y: 26 }, 'sineOut').by(0.2, { y: -26 }, 'bounceOut'));
}

/** Marks the answers as wrong and settles when they have shaken; without answers after a moment. */
export async function showWrong(run: Run, answers: readonly Node[], ink?: string): Promise<void> {
  const valid = answers.filter((node) => node.isValid);
  // A question with several blanks has marked the wrong ones itself.
  const isMarked = valid.some((node) => node.getComponent(Blank)?.verdict);
  for (const node of valid) {
    if (ink) colour(node, ink);
    if (!isMarked) mark(node, 'wrong');
  }
  for (const node of valid) shake(run, node);
  await run.wait(valid.length ? SHAKE : 0.3);
}

/** Answers turn green, grow and fade; settles when they are large and gone, while they come back. */
export async function showRight(run: Run, answers: readonly Node[]): Promise<void> {
  for (const node of answers) {
    mark(node, 'right');
    const { scale } = node;
    const growing = tween(node)
      .to(0.3, { scale: 2 * scale }, 'cubicOut')
      .to(0.3, { scale }, 'cubicOut');
    const fading = tween(node).to(0.3, { opacity: 0 }, 'cubicOut').to(1, { opacity: 255 }, 'cubicOut');
    void run.play(tween(node).delay(0.5).parallel(growing, fading));
  }
  await run.wait(0.8);
}

/** The answers of the fireworks burst; in a level each sends a firework up. */
export async function showFireworks(run: Run, answers: readonly Node[], inLevel: boolean): Promise<void> {
  for (const node of answers) {
    colour(node, '#39b782');
    const glow = node.getChildByName('isRightFg');
    if (!glow) continue;
    const { scale } = glow;
    Object.assign(glow, { active: true, opacity: 0, scale: 3 * scale });
    void run.play(tween(glow).to(0.3, { scale, opacity: 255 }, 'quartOut'));
  }
  await run.wait(0.8);
  for (const node of inLevel ? answers : []) {
    void AudioController.Instance.playOneShot(AudioClips.Instance.topic97_bomb);
    const figure = node.getChildByName('background/sp')?.getComponent(Figure);
    figure?.play('right', { loop: false });
    figure?.queue('normal', { loop: true });
    const label = node.getChildByName('label');
    if (label) void run.play(tween(label).to(0.2, { scale: 2, opacity: 0 }));
  }
  await run.wait(0.2);
  for (const node of answers) {
    if (inLevel) eventCenter.emit(FireworkEvent.FireCraftTopicCorrect, node.worldPosition);
    const label = node.getChildByName('label');
    const text = label?.getComponent(Label);
    if (text && inLevel) text.text = '?';
    colour(node, '#816aca');
    if (label) void run.play(tween(label).to(0.2, { scale: 1, opacity: 255 }));
    const glow = node.getChildByName('isRightFg');
    if (glow) glow.active = false;
  }
  await run.wait(0.5);
}

function mark(answer: Node, verdict: Verdict): void {
  const blank = answer.getComponent(Blank);
  if (blank) blank.verdict = verdict;
}

function colour(answer: Node, color: string): void {
  const label = answer.getChildByName('label')?.getComponent(Label);
  if (label) label.color = color;
}
