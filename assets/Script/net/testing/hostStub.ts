import { frame } from '#engine/core/frame';
import { EngineBridge } from '../host/EngineBridge.ts';
import { EngineMediator } from '../host/EngineMediator.ts';

type Answer = (argument: Record<string, unknown>) => unknown;

export interface HostCall {
  method: string;
  argument: string;
}

let pumping = false;

/**
 * A host for tests. Its methods, as in "login.GameAccountHandler/getUserInfo", answer with `data`; a text is the whole
 * reply, and a method that isn't there never answers. Calls leave as frames go by.
 */
export function startHostStub(methods: Record<string, Answer>): HostCall[] {
  const calls: HostCall[] = [];
  const bridge = EngineBridge.getInstance();
  bridge.host = {
    async hostCall(url) {
      const [, method = '', param = '', serial] =
        /bridge\.([^?]*)\?param=([^&]*)&req_sn=(.*)/.exec(url) ?? [];
      const argument = decodeURIComponent(param);
      calls.push({ method, argument });
      const data = await methods[method]?.(JSON.parse(argument || '{}'));
      if (!methods[method]) return;
      const value = typeof data === 'string' ? data : JSON.stringify({ code: 200, data });
      const reply = { req_sn: serial, value: encodeURIComponent(value), recycle: true };
      bridge.nativeCallbackGame(JSON.stringify(reply));
    },
    hostCallback: () => {},
  };
  if (!pumping) frame.addStep(() => EngineMediator.getInstance().check());
  pumping = true;
  return calls;
}
