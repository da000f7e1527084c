import type { Node } from '@/engine';
import { mapBase } from './mapBase';

/** The level in which a node stands. */
export function levelOf(node: Node): mapBase {
  for (let at: Node | null = node; at; at = at.parent) if (at instanceof mapBase) return at;
  throw new Error(`"${node.name}" stands in no level.`);
}
