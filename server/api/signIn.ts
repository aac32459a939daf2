/*
 * Runs the coin sign-in, a single activity whose state is kept per child in the `signIn` document.
 * Signing a day and taking the accumulated award both pass through `change`, which reads the
 * round, lets a step work out the next round and its coins, then stores the one and pays the other
 * in the same write. The setting `coinSignIn` hides the activity from the list and closes both
 * actions.
 */
import * as v from 'valibot';
import { readDocument, writeDocument } from '../child/documents.ts';
import { type ChildCall, nothing, open, own } from '../endpoint.ts';
import { Refusal } from '../envelope.ts';
import { text, time, whole } from '../fields.ts';
import { earnGold } from '../rewards/achievements.ts';
import {
  ACTIVITY,
  nobodyYet,
  type Round,
  receiveAward,
  type SignInRecord,
  signDay,
  signInRecord,
} from '../rewards/signIn.ts';

const clockIn = '/sterop/norvale/api/clock-in/v1';
const activityId = text(50);
const ts = v.optional(time);

const closed = () => new Refusal('NOT_AVAILABLE', 400, '现在不能签到或领取');

/** The coin sign-in. */
export const signIn = [
  open('GET', `${clockIn}/activity`, nothing, ({ settings }) => (settings.coinSignIn ? [ACTIVITY] : [])),
  own('GET', `${clockIn}/user-detail`, nothing, async (call) => {
    const rounds = await readDocument(call.store.read, call.childId, 'signIn');
    // A child who never signed in has no document, so `nobodyYet` stands in and the reply has the
    // same shape.
    const records: Record<string, SignInRecord> = {
      [ACTIVITY]: signInRecord(call, rounds?.[ACTIVITY] ?? nobodyYet),
    };
    return records;
  }),
  own('POST', `${clockIn}/check-in`, v.object({ activityId, ts, dayIndex: whole(0, 6) }), (call, body) =>
    change(call, body.activityId, (round) => signDay(call, round, body.dayIndex)),
  ),
  own(
    'POST',
    `${clockIn}/receive-award`,
    v.object({
      activityId,
      type: v.picklist(['day', 'accumulated', 'consecutive']),
      date: v.optional(v.nullable(text(30))),
      ts,
    }),
    (call, body) => {
      // A day's coins come with its sign-in.
      if (body.type !== 'accumulated') throw closed();
      return change(call, body.activityId, receiveAward);
    },
  ),
];

/**
 * `step` works on the round it is given and returns the new one with its coins; storing and paying
 * are left to this function.
 */
function change(
  call: ChildCall,
  activityId: string,
  step: (round: Round) => { round: Round; coins: number },
) {
  if (activityId !== ACTIVITY || !call.settings.coinSignIn) throw closed();
  return call.writeOnce(async (database) => {
    const rounds = await readDocument(database, call.childId, 'signIn');
    const { round, coins } = step(rounds?.[ACTIVITY] ?? nobodyYet);
    // No coins means the step had nothing to give, such as an award that can't be taken now.
    // Throwing before `writeDocument` leaves the stored round as it was.
    if (coins === 0) throw closed();
    await writeDocument(database, call.childId, 'signIn', { [ACTIVITY]: round });
    return { coins, achievements: await earnGold(database, call, coins) };
  });
}
