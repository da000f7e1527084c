import { type Node, NodeTouch, type TouchEvent } from '@/engine';
import { EventTouchEx } from './EventTouchEx';

export type TouchHandler = (event: EventTouchEx) => void;

const EVENTS = Object.values(NodeTouch);

/**
 * Hears all touches that begin on the node and keeps them from the nodes beneath it: a handler that does
 * nothing therefore blocks them. The node's ancestors hear them too; `BlockTouches` keeps them out.
 * @param owner is `this` in the callback; a component of the node takes the handler with it when it goes
 */
export function registerTouchHandler(
  node: Node | null | undefined,
  callback: TouchHandler | null | undefined,
  owner?: unknown,
): void {
  if (!node || !callback) return;
  const hear = (event: TouchEvent) => {
    callback.call(owner, new EventTouchEx(event));
  };
  for (const event of EVENTS) node.on(event, hear, owner);
}

/** Lets touches pass again: every touch listener of the node goes, whoever registered it. */
export function unregisterTouchHandler(node: Node | null | undefined): void {
  for (const event of EVENTS) node?.off(event);
}
