import { instantiate, type PrefabElement } from '@/engine';
import { takeBindings } from './bindMembers';
import { findBoundNodes, nodesOf } from './boundNodes';
import type { ViewClass } from './viewRegistry';

/** Names the nodes that a view binds and its prefab lacks. A test runs this over all views. */
export function checkBindings(view: ViewClass, prefab: PrefabElement): string[] {
  const nodes = findBoundNodes(instantiate(prefab));
  return Object.entries(takeBindings(new view()))
    .filter(([, binding]) => binding.kind !== 'optional')
    .filter(([member, binding]) => !nodesOf(member, binding, nodes).length)
    .map(([member, { kind }]) => `CC_${member}${kind === 'series' ? '1' : ''}`);
}
