/** What the game installs so that the host can reach it. */
export interface GameBridge {
  /** Takes the reply to one of the game's calls. */
  nativeCallbackGame(reply: string): void;
  /** Runs one of the game's own operations; its answer comes back through `hostCallback`. */
  nativeCallGame(url: string): void;
}

/** The host's calls into the game, by class and method of the game's registry. */
export class GameCalls {
  private count = 0;
  private readonly waiting = new Map<string, (value: unknown) => void>();

  constructor(private readonly bridge: GameBridge) {}

  /** Resolves with the game's answer; a call that the game refuses resolves with nothing. */
  call(className: string, method: string, argument?: object): Promise<unknown> {
    const serial = `host_${this.count++}`;
    const query = argument ? `param=${encodeURIComponent(JSON.stringify(argument))}&` : '';
    return new Promise((resolve) => {
      this.waiting.set(serial, resolve);
      try {
        this.bridge.nativeCallGame(
          `tumi://com.veltrano.game.${className}/${method}?${query}req_sn=${serial}`,
        );
      } catch (error) {
        console.warn(`host: the game refused ${className}.${method}`, error);
        this.answer(serial, undefined);
      }
    });
  }

  /** Raises an event of the game's event hub, after the replies that are on their way. */
  raise(eventName: string, arg?: unknown) {
    setTimeout(() => this.call('CalculateGameHandler', 'invokeEvent', { eventName, arg }));
  }

  /** Takes the game's answer: {value: JSON text, req_sn}. */
  take(reply: string) {
    const { value, req_sn } = JSON.parse(reply) as { value: string; req_sn?: string };
    if (req_sn) this.answer(req_sn, JSON.parse(value));
  }

  private answer(serial: string, value: unknown) {
    this.waiting.get(serial)?.(value);
    this.waiting.delete(serial);
  }
}
