import * as v from 'valibot';
import { readDocument, writeDocument } from '../child/documents.ts';
import { type ChildCall, nothing, open, own } from '../endpoint.ts';
import { Refusal } from '../envelope.ts';
import { text, time, whole } from '../fields.ts';
import { earnGold } from '../rewards/achievements.ts';
import { nobodyYet, receiveWeek, runningWeek, signInRecord, signToday } from '../rewards/signIn.ts';

const clockIn = '/sterop/norvale/api/clock-in/v1';
const activityId = text(50);
const ts = v.optional(time);

const closed = () => new Refusal('NOT_AVAILABLE', 400, '现在不能签到或领取');

/** The coin sign-in. */
export const signIn = [
  open('GET', `${clockIn}/activity`, nothing, (call) =>
    call.settings.coinSignIn ? [runningWeek(call).activityId] : [],
  ),
  own('GET', `${clockIn}/user-detail`, nothing, async (call) => {
    const { activityId } = runningWeek(call);
    const weeks = await readDocument(call.store.read, call.childId, 'signIn');
    return { [activityId]: signInRecord(call, weeks?.[activityId] ?? nobodyYet) };
  }),
  own('POST', `${clockIn}/check-in`, v.object({ activityId, ts, dayIndex: whole(0, 6) }), (call, body) => {
    const week = runningWeek(call);
    if (body.activityId !== week.activityId || body.dayIndex !== week.dayIndex) throw closed();
    return change(call, (state) => signToday(state, week.dayIndex, call.now));
  }),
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
      if (body.activityId !== runningWeek(call).activityId || body.type !== 'accumulated') throw closed();
      return change(call, receiveWeek);
    },
  ),
];

/** Only the running week is kept. */
function change(
  call: ChildCall,
  step: (state: typeof nobodyYet) => { state: typeof nobodyYet; coins: number },
) {
  const { activityId } = runningWeek(call);
  return call.writeOnce(async (database) => {
    const weeks = await readDocument(database, call.childId, 'signIn');
    const { state, coins } = step(weeks?.[activityId] ?? nobodyYet);
    if (coins === 0) throw closed();
    await writeDocument(database, call.childId, 'signIn', { [activityId]: state });
    await earnGold(database, call, coins);
    return { coins };
  });
}
