import type { MessageHandlers } from './Messages';

/** Lets every handler of the map run with the owner as `this`. */
export function bindHandlers<N extends string>(
  map: MessageHandlers<N>,
  owner: object,
): MessageHandlers<N> {
  for (const name in map) map[name] = map[name]?.bind(owner) as MessageHandlers<N>[typeof name];
  return map;
}
