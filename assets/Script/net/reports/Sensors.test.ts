import { expect, it, vi } from 'vitest';
import { usePlatform } from '../../data/platform.ts';
import { EngineMediator } from '../host/EngineMediator.ts';
import { Sensors } from './Sensors.ts';

it('events go through the host in the native app, else to the collector of the web build', () => {
  const calls = vi.spyOn(EngineMediator.getInstance(), 'gameInvokeNativeApi').mockImplementation(() => {});
  const sensors = new Sensors();
  sensors.init();
  sensors.trackEvent('$AppClick', { $element_name: '更新' });
  sensors.trackEvent('LearnStart');
  expect(calls.mock.calls.map(([, event]) => event)).toEqual([
    '{"eventId":"$AppClick","properties":{"$element_name":"更新"}}',
    '{"eventId":"LearnStart"}',
  ]);
  usePlatform({ kind: 'web' });
  sensors.init();
  const track = vi.spyOn(sensors.instance!, 'track');
  sensors.trackEvent('LearnStart');
  expect(track).toHaveBeenCalledExactlyOnceWith('LearnStart', undefined);
  expect(calls).toHaveBeenCalledTimes(2);
});
