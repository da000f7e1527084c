/** Methods that only tell something. */
const READS = /^(find|(get|is|has|can|contains|intersects|convert)([A-Z]\w*)?)$/;

let views = new WeakMap<object, object>();
let originals = new WeakMap<object, object>();

/** Between two plays. Such maps never shrink, and after a long course they hold more memory than the game. */
export function forgetViews(): void {
  views = new WeakMap();
  originals = new WeakMap();
}

/** A view of a thing, and of all that can be reached from it, that can be looked at but not changed. */
export function readOnly<T>(thing: T): T {
  if (typeof thing !== 'object' || thing === null || originals.has(thing)) return thing;
  // Collections are handed out as copies, so that a play may sort and filter them.
  if (Array.isArray(thing)) return thing.map(readOnly) as T;
  if (thing instanceof Map) return new Map(readOnly([...thing])) as T;
  if (thing instanceof Set) return new Set(readOnly([...thing])) as T;
  if (!views.has(thing)) {
    const view = viewOf(thing);
    views.set(thing, view);
    originals.set(view, thing);
  }
  return views.get(thing) as T;
}

/** What a view shows; anything else stays as it is. */
export const original = <T>(view: T): T => (originals.get(view as object) as T) ?? view;

function viewOf(thing: object): object {
  const refuse = (deed: string): never => {
    const name = Reflect.get(thing, 'name') || thing.constructor.name;
    throw new Error(`A player can only look at "${name}"; he can't ${deed}.`);
  };
  const call = (key: string, method: (...args: unknown[]) => unknown, args: unknown[]) =>
    READS.test(key) || key in Object.prototype
      ? readOnly(method.apply(thing, args.map(original)))
      : refuse(`call its ${key}()`);
  // The proxy stands on a blank, since one of a frozen thing could hand out nothing but the originals.
  return new Proxy(Object.create(Object.getPrototypeOf(thing)), {
    get(_, key) {
      const value = Reflect.get(thing, key);
      if (typeof value !== 'function' || key === 'constructor') return readOnly(value);
      return (...args: unknown[]) => call(String(key), value, args);
    },
    has: (_, key) => key in thing,
    ownKeys: () => Reflect.ownKeys(thing),
    getOwnPropertyDescriptor(_, key) {
      const own = Reflect.getOwnPropertyDescriptor(thing, key);
      const value = readOnly(Reflect.get(thing, key));
      return own && { value, enumerable: own.enumerable, configurable: true };
    },
    set: (_, key) => refuse(`set its ${String(key)}`),
    defineProperty: (_, key) => refuse(`set its ${String(key)}`),
    deleteProperty: (_, key) => refuse(`delete its ${String(key)}`),
  });
}
