import { type ComponentClass, getHost, Node } from '@/engine';
import { registerTouchHandler, type TouchHandler } from '../touch/touchHandlers';
import { Binding, type Touchable } from './bind';
import { findBoundNodes, nodesOf } from './boundNodes';

/** Bindings by member name. */
export type BindingConfig = Record<string, Binding>;

interface BoundView {
  staticsButtonClick(member: string): void;
}

/** Takes the bindings out of a view's members, which are null from then on. */
export function takeBindings(view: object): BindingConfig {
  const bindings: BindingConfig = {};
  for (const [member, value] of Object.entries(view)) {
    if (!(value instanceof Binding)) continue;
    bindings[member] = value;
    Reflect.set(view, member, null);
  }
  return bindings;
}

/** Fills the view's members from a fresh instance of its prefab. */
export function bindMembers(view: BoundView, bindings: BindingConfig, root: Node): void {
  const nodes = findBoundNodes(root);
  for (const [member, binding] of Object.entries(bindings)) {
    const parts = nodesOf(member, binding, nodes).map((node) => partOf(node, binding.type));
    if (!parts.length && binding.kind !== 'optional') {
      getHost().log('warn', `ViewBase._loadResource node not found! CC_${member} in ${root.name}`);
    }
    if (binding.onTouch) for (const part of parts) listen(view, member, part, binding.onTouch);
    Reflect.set(view, member, binding.kind === 'series' ? parts : (parts[0] ?? null));
  }
}

const partOf = (node: Node, type: Binding['type']) =>
  type && isComponentClass(type) ? (node.getComponent(type) ?? node.addComponent(type)) : node;

const isComponentClass = (type: object): type is ComponentClass => type !== Node;

function listen(view: BoundView, member: string, part: object, handler: TouchHandler): void {
  if (part instanceof Node) {
    registerTouchHandler(part, handler, view);
    return;
  }
  (part as Touchable).registerOnTouchCallback((event) => {
    if (event.isClick()) view.staticsButtonClick(member);
    handler.call(view, event);
  });
}
