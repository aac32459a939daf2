import { Singleton } from '../Singleton.ts';
import { services } from '../services.ts';
import { redact } from './redact.ts';

export interface CheckPoint {
  /** Class, operation and arguments, as in "PageHomeNew.startLevel(12,practice,1)". */
  position: string;
  /** Seconds of the run, with three decimals. */
  time: string;
}

/** Only the latest are kept: an error line carries them all. */
const KEPT = 200;

/** The way the user took through the game, for error reports. */
export class PathTracing {
  private checkPoints: CheckPoint[] = [];

  static get Instance(): PathTracing {
    return Singleton.GetInstance(PathTracing);
  }

  addCheckPoint(position: string): void {
    this.checkPoints.push({ position, time: (performance.now() / 1000).toFixed(3) });
    if (this.checkPoints.length > KEPT) this.checkPoints.shift();
  }

  getCheckPoints(): readonly CheckPoint[] {
    return this.checkPoints;
  }

  getLatestCheckPoint(): CheckPoint | undefined {
    return this.checkPoints.at(-1);
  }

  clearCheckPoints(): void {
    this.checkPoints = [];
  }

  /** JSON of the user model without the token; "null" before there is a model. */
  getUserInfo(): string {
    try {
      const withoutToken = (key: string, value: unknown) => (/^_?userToken$/.test(key) ? undefined : value);
      return JSON.stringify(services.userModel() ?? null, withoutToken);
    } catch (error) {
      return JSON.stringify(`unreadable user model: ${error}`);
    }
  }
}

Object.assign(globalThis, { PathTracing });

/** Every call of the marked method is recorded as a check point before it runs. */
export function hookCheckPoint<This extends object, Args extends unknown[], Return>(
  method: (this: This, ...args: Args) => Return,
  context: ClassMethodDecoratorContext<This, (this: This, ...args: Args) => Return>,
): (this: This, ...args: Args) => Return {
  return function (this: This, ...args: Args): Return {
    addCall(definingClass(this, context.metadata), String(context.name), args);
    return method.apply(this, args);
  };
}

/** The same for the named operations of a facade that is put together from modules. */
export function withCheckPoints<T extends object>(
  owner: string,
  operations: T,
  names: (keyof T & string)[],
): T {
  const hooked = names.map((name) => {
    const operation = operations[name] as (...args: unknown[]) => unknown;
    const hook = (...args: unknown[]) => {
      addCall(owner, name, args);
      return operation(...args);
    };
    return [name, hook];
  });
  return Object.assign(operations, Object.fromEntries(hooked));
}

function addCall(owner: string, operation: string, args: readonly unknown[]): void {
  const values = args.map((value) => (isPlain(value) ? String(value) : 'object')).join(',');
  PathTracing.Instance.addCheckPoint(`${owner}.${operation}(${redact(values)})`);
}

function isPlain(value: unknown): boolean {
  return ['string', 'number', 'boolean'].includes(typeof value);
}

const METADATA: symbol = Reflect.get(Symbol, 'metadata') ?? Symbol.for('Symbol.metadata');

/** A class is known by the metadata object that its decorators were given; subclasses have their own. */
function definingClass(receiver: object, metadata: object | undefined): string {
  let type: unknown = typeof receiver === 'function' ? receiver : receiver.constructor;
  while (typeof type === 'function') {
    if (Object.getOwnPropertyDescriptor(type, METADATA)?.value === metadata) return type.name;
    type = Object.getPrototypeOf(type);
  }
  return receiver.constructor.name;
}
