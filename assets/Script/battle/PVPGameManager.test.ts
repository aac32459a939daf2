import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { storage } from '#engine/storage';
import { NetworkModuleBase } from '../net/transport/NetworkModuleBase.ts';
import { tumi } from '../net/tumi.ts';
import { UserCenter } from '../user/UserCenter.ts';
import { PVPGameManager } from './PVPGameManager.ts';

const send = vi.fn<NetworkModuleBase['sendRequest']>();
const game = PVPGameManager.Instance;
const center = UserCenter.Instance;

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2027, 5, 16, 23, 50), toFake: ['Date'] });
  for (const level of ['log', 'debug', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest: send });
  send.mockReset();
  storage.clear();
  center.init();
});
afterEach(() => {
  vi.useRealTimers();
});

function logIn(id: string): void {
  center.init();
  Object.assign(center.userModel, { id, _isUserJoined: true });
}

it('gives a guest one battle a day', async () => {
  expect(await game.getLeftTickets()).toBe(1);
  await game.consumeTickets();
  await game.consumeTickets();
  expect(await game.getLeftTickets()).toBe(0);
  vi.setSystemTime(new Date(2027, 5, 17, 0, 10));
  expect(await game.getLeftTickets()).toBe(1);
  await game.consumeTickets();
  expect(storage.getItem('User_Guest')).toContain('"times":1');
});

it('counts an account’s battles on from what the backend told, child by child', async () => {
  logIn('anna');
  send.mockResolvedValue({ totalTimes: 5 });
  expect(await game.getLeftTickets()).toBe(15);
  await game.consumeTickets();
  expect([await game.getLeftTickets(), send.mock.calls.length]).toEqual([14, 1]);
  send.mockResolvedValue({ totalTimes: 25 });
  expect(await game.getLeftTickets(true)).toBe(0);
  // Without an answer nothing counts as spent, for another child least of all.
  send.mockRejectedValue('SERVER_ERROR');
  expect(await game.getLeftTickets(true)).toBe(20);
  expect(await game.getLeftTickets()).toBe(0);
  logIn('ben');
  expect(await game.getLeftTickets()).toBe(20);
});
