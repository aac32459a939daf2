import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { frame } from '#engine/core/frame';
import { exitApp } from '../api/pages.ts';
import { noteForHost, tellHost } from './askHost.ts';
import { CalculateBridge } from './CalculateBridge.ts';
import { EngineBridge } from './EngineBridge.ts';
import { EngineMediator } from './EngineMediator.ts';
import { hostCallableClasses, offerToHost } from './hostCallableClasses.ts';

class Door {
  static opened: unknown[] = [];
  static open(argument: unknown) {
    Door.opened.push(argument);
    return { code: 200 };
  }
  static shut() {
    return false;
  }
  static secret() {
    return 'secret';
  }
  static getInstance() {
    return new Door();
  }
  getWidth() {
    return { width: 90 };
  }
}

describe('calls between the game and its host', () => {
  const bridge = EngineBridge.getInstance();
  let mediator: EngineMediator;
  let calls: string[];
  let answers: object[];

  beforeEach(() => {
    calls = [];
    answers = [];
    mediator = new EngineMediator();
    vi.spyOn(EngineMediator, 'getInstance').mockReturnValue(mediator);
    vi.spyOn(console, 'debug').mockImplementation(() => {});
    bridge.host = {
      hostCall: (url) => calls.push(url),
      hostCallback: (json) => answers.push(JSON.parse(json)),
      restarting: false,
    };
    offerToHost(Door, ['open', 'shut', 'missing', 'getInstance/getWidth']);
  });
  afterEach(() => {
    vi.restoreAllMocks();
    hostCallableClasses.delete('Door');
    bridge.host = undefined;
  });

  const nextFrame = () => {
    frame.advance(1 / 60);
    mediator.check();
  };

  it('leave the game one a frame, in order and with their own serials', () => {
    mediator.gameInvokeNativeApi('tumi://a.B/one', '{"text": "好 1!"}');
    mediator.gameInvokeNativeApi('tumi://a.B/two', '');
    mediator.gameInvokeNativeApi('tumi://a.B/three', '{}');
    nextFrame();
    expect(calls).toEqual(['tumi://a.B/one?param=%7B%22text%22%3A%20%22%E5%A5%BD%201!%22%7D&req_sn=sm_0']);
    mediator.check();
    expect(calls).toHaveLength(1);
    nextFrame();
    nextFrame();
    nextFrame();
    expect(calls.slice(1)).toEqual([
      'tumi://a.B/two?param=&req_sn=sm_1',
      'tumi://a.B/three?param=%7B%7D&req_sn=sm_2',
    ]);
  });

  it('overtake what only goes on record, but for those that end it or carry it away', () => {
    for (const end of [exitApp, () => CalculateBridge.Instance.upLoadLogToRemote()]) {
      noteForHost('a.B/log', {});
      tellHost('a.B/ask');
      end();
    }
    for (let i = 0; i < 6; i++) nextFrame();
    const methods = calls.map((url) => /\w+(?=\?)/.exec(url)![0]);
    expect(methods).toEqual(['ask', 'log', 'exitApp', 'ask', 'log', 'uploadToRemote']);
  });

  it('are answered by their serial until the last reply', () => {
    const replies: string[] = [];
    mediator.gameInvokeNativeApi('tumi://a.B/load', '{}', (value) => replies.push(value));
    nextFrame();
    const reply = (fields: object) =>
      bridge.nativeCallbackGame(JSON.stringify({ req_sn: 'sm_0', ...fields }));
    reply({ value: '%7B%22a%22%3A%22%E5%A5%BD%2B+%22%7D', recycle: false });
    reply({ recycle: true });
    reply({ value: 'late' });
    for (const noise of ['no json', 'null', '{"value":"x"}', '{"req_sn":"sm_9"}'])
      bridge.nativeCallbackGame(noise);
    expect(replies).toEqual(['{"a":"好++"}', '']);
  });

  it.each([
    ['Door/open?param=%7B%22key%22%3A%22a%3Db%22%7D&req_sn=h1', { value: '{"code":200}', req_sn: 'h1' }],
    ['Door/open', { value: '{"code":200}' }],
    ['Door/shut?req_sn=h2', { value: '{}', req_sn: 'h2' }],
    ['Door/getInstance/getWidth?req_sn=h3', { value: '{"width":90}', req_sn: 'h3' }],
    ['Door/missing?req_sn=h4', { value: '{}', req_sn: 'h4' }],
    // Not on the class's list, its own or inherited.
    ['Door/secret?req_sn=h5', { value: '{}', req_sn: 'h5' }],
    ['Door/constructor?req_sn=h6', { value: '{}', req_sn: 'h6' }],
    ['Door/getInstance?req_sn=h7', { value: '{}', req_sn: 'h7' }],
  ])('of the host run what is offered to it: %s', (call, answer) => {
    bridge.nativeCallGame(`tumi://com.veltrano.game.${call}`);
    expect(answers).toEqual([answer]);
  });

  it('hand the parsed argument over, {} without one', () => {
    Door.opened = [];
    bridge.nativeCallGame(`tumi://a.Door/open?param=${encodeURIComponent('{"key":"1&2"}')}`);
    bridge.nativeCallGame('tumi://a.Door/open?param=');
    expect(Door.opened).toEqual([{ key: '1&2' }, {}]);
  });

  it.each(['Utils/open', 'constructor/open', 'toString/x', 'Door/open?param=%7Bbroken'])(
    'raise an error to the host and answer nothing: %s',
    (call) => {
      expect(() => bridge.nativeCallGame(`tumi://com.veltrano.game.${call}`)).toThrow();
      expect(answers).toEqual([]);
    },
  );
});
