/*
 * Checks the environment manager and the domain memory, with the call into the host replaced by a
 * spy that records what it is told. The first test is one chain: each switch builds on the state
 * that the previous one left in the shared manager and in storage, so its steps can't be
 * reordered.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { storage } from '#engine/storage';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { EngineMediator } from '../host/EngineMediator.ts';
import { DomainMgr } from './DomainMgr.ts';
import { GlobalEnvironmentManager } from './GlobalEnvironmentManager.ts';

afterEach(() => vi.restoreAllMocks());

it('takes up the stored environment, switches on request, and tells the host each time', () => {
  for (const kind of ['log', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  const calls = vi.spyOn(EngineMediator.getInstance(), 'gameInvokeNativeApi').mockImplementation(() => {});
  // Empties the recorded calls while reading them, so that each expectation sees just the switches
  // since the last one.
  const told = () => calls.mock.calls.splice(0).map(([, argument]) => argument);
  const manager = GlobalEnvironmentManager.Instance;
  storage.setItem('GlobalEnvironment', 'DEV');
  manager.init();
  expect(manager.getCurrentEnvironment()).toBe('DEV');
  expect(told()).toEqual(['{"env":0}', '{"environment":2}']);
  eventCenter.emit('switchEnvironment', 'UAT', true);
  expect(storage.getItem('GlobalEnvironment')).toBe('UAT');
  expect(told()).toEqual(['{"env":2}', '{"environment":3}']);
  manager.switchGlobalEnvironment('elsewhere');
  expect(storage.getItem('GlobalEnvironment')).toBe('UAT');
  expect(manager.getCurrentUrlHost()).toBe('');
  // A name without codes falls back to 3 twice, which is RELEASE for the logger but UAT for the
  // network.
  expect(told()).toEqual(['{"env":3}', '{"environment":3}']);
  manager.switchGlobalEnvironment('RELEASE');
  expect(told()).toEqual(['{"env":3}', '{"environment":0}']);
});

it('remembers which domain answered in place of another', () => {
  const domains = DomainMgr.Instance;
  expect(domains.parseDomain('https://files.example:8080/a/b.pdf')).toBe('files.example:8080');
  expect(domains.parseDomain('')).toBeUndefined();
  domains.setAccessibleDomain('a', 'b');
  domains.setAccessibleDomain('', 'c');
  expect([domains.getAccessibleDomain('a'), domains.getAccessibleDomain('')]).toEqual(['b', undefined]);
});
