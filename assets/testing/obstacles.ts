/*
 * Names the troubles that can befall a child on its way through the game. `begin` sets one going
 * and gives the function that ends it, while `fidget` is a single act that can be repeated. Chance
 * comes from the `random` handed in, which decides when a trouble starts, which file is missing or
 * which door is tapped.
 */
import type { Random } from '#curriculum/random';
import { wait } from '#engine';
import { device } from '#engine/audio/device';
import { delayFiles } from '#engine/testing/delayFiles';
import { Loudspeaker } from '#engine/testing/Loudspeaker';
import { ApiServiceManager } from '../Script/net/ApiServiceManager.ts';
import type { Fate } from '../Script/user/testing/phone.ts';
import type { Child } from './Child.ts';

export interface Obstacle {
  /** Gives what ends it. */
  begin?(child: Child, random: Random): () => void;
  /** What the child does beside its way. */
  fidget?(child: Child, random: Random): Promise<unknown>;
  /** It may keep the child from what it wants as long as it lasts. */
  forbids?: boolean;
}

/** Of a way without obstacles. */
const MOST_FILES = 25;
const LONGEST_WAY = 60;

/** From some moment on, for so many seconds. */
function loseRequests({ phone }: Child, random: Random, fate: Fate, seconds: number): () => void {
  // Guards a start that is still waiting: once ended, the trouble must not set in later. Draws of
  // 0.3 and 0.7 start it after 18 s; with 0.3 and 0.4 it starts at once.
  let isOn = true;
  const from = random.next() * LONGEST_WAY;
  void wait(random.next() < 0.5 ? 0 : from).then(async () => {
    if (isOn) phone.fate = () => fate;
    await wait(seconds);
    phone.fate = () => ({});
  });
  return () => {
    isOn = false;
    phone.fate = () => ({});
  };
}

const DOORS =
  /^(HomePage|PVPPage|ParentsCenterPage|Grade|Flame|Gold|KnowledgeBtn|WrongQuestionSet|BookPrint|KonwledgeVideo|UnitProgress|StartPlay|GoBtn)$/;
/** Numbers of films; the first look at one earns a badge. */
const FILM = 6;

export const obstacles: Readonly<Record<string, Obstacle>> = {
  'no obstacle': {},
  'every file 4 s late': { begin: () => delayFiles(() => true, 4) },
  'a file that never comes': {
    begin: (_, random) => {
      // A draw of 0.5 gives 12, so the 13th different file is held back. The set keeps the order
      // of first requests, so a path asked for again keeps its number and stays missing. If fewer
      // files are asked for, none is.
      const missing = Math.floor(random.next() * MOST_FILES);
      const asked = new Set<string>();
      return delayFiles((path) => [...asked.add(path)].indexOf(path) === missing);
    },
    forbids: true,
  },
  'no network': {
    begin: (child, random) => loseRequests(child, random, { end: 'unreachable' }, 1000),
    forbids: true,
  },
  'no network for 8 s': { begin: (child, random) => loseRequests(child, random, { end: 'unreachable' }, 8) },
  'requests without an answer': {
    begin: (child, random) => loseRequests(child, random, { end: 'silent' }, 1000),
    forbids: true,
  },
  'a server that can’t help': {
    begin: (child, random) => loseRequests(child, random, { end: 'refused' }, 1000),
    forbids: true,
  },
  'a loudspeaker whose clock stands still': {
    begin: () => {
      const speaker = new Loudspeaker();
      device.unlock();
      speaker.stands = true;
      return () => {
        speaker.stands = false;
      };
    },
  },
  'a badge at any moment': {
    begin: (_, random) => {
      let isOn = true;
      void wait(random.next() * 30).then(() => {
        if (isOn) void ApiServiceManager.reportGuideStage(0, FILM, '加法');
      });
      // Ended before its moment, the badge isn't reported any more.
      return () => {
        isOn = false;
      };
    },
  },
  'taps on tabs and doors all the time': { fidget: (child, random) => child.tapAny(DOORS, random) },
  'back and in again': {
    // About one call in seven goes back; the others do nothing and take no time.
    fidget: async (child, random) => random.next() < 0.15 && child.goBack(),
  },
};
