import { Random } from '#curriculum/random';
import { ClumsyChild } from '../../level/testing/ClumsyChild.ts';
import { PlayedClimb } from './PlayedClimb.ts';

/** Steps in which a clumsy child does what comes to its mind, before it plays on to the end. */
const CLUMSY = 250;
/** More than any run takes. */
const PATIENCE = 4000;

/** Plays to a result: by somebody who errs now and then, or who also taps, drags and leaves as a small child does. */
export async function playClumsily(game: 'rescue' | 'race', seed: number, isClumsy: boolean) {
  const random = new Random(seed);
  const climb = await PlayedClimb.start(game);
  const child = new ClumsyChild(climb, random);
  const errs = random.next() * 0.3;
  for (let step = 0; !climb.runs.length; step++) {
    if (step > PATIENCE) throw new Error(`seed ${seed}: the ${game} has no end`);
    await climb.returnIfGone();
    if (isClumsy && step < CLUMSY) await child.act();
    else await climb.goOn(random.next() >= errs);
  }
  return climb;
}
