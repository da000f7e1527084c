import { type ComponentClass, getHost, Node } from '@/engine';
import { registerTouchHandler, type TouchHandler } from '../touch/touchHandlers';
import { Binding, type PartClass, type Touchable } from './bind';
import { findBoundNodes, memberOf, nodesOf } from './boundNodes';

/** Bindings by member name. */
export type Bindings = Record<string, Binding>;

/** The same in plain words: `{ CC_buttonClose: [ScleableButton, 'onTouchButtonClose'] }`. */
export type BindingConfig = Record<string, [type: PartClass, handlerName?: string]>;

interface BoundView {
  staticsButtonClick(member: string): void;
}

/** Takes the bindings out of a view's members, which are null from then on. */
export function takeBindings(view: object): Bindings {
  const bindings: Bindings = {};
  for (const [member, value] of Object.entries(view)) {
    if (!(value instanceof Binding)) continue;
    bindings[member] = value;
    Reflect.set(view, member, null);
  }
  return bindings;
}

export function writeConfig(bindings: Bindings): BindingConfig {
  const config: BindingConfig = {};
  for (const [member, { type = Node, onTouch }] of Object.entries(bindings)) {
    config[`CC_${member}`] = onTouch ? [type, onTouch.name] : [type];
  }
  return config;
}

/** A handler that the view lacks is left out. */
export function readConfig(view: object, config: BindingConfig): Bindings {
  const bindings: Bindings = {};
  for (const [name, [type, handlerName = '']] of Object.entries(config)) {
    bindings[memberOf(name)!] = new Binding('one', type, Reflect.get(view, handlerName));
  }
  return bindings;
}

/** Fills the view's members from a fresh instance of its prefab. */
export function bindMembers(view: BoundView, bindings: Bindings, root: Node): void {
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
  (part as Partial<Touchable>).registerOnTouchCallback?.((event) => {
    if (event.isClick()) view.staticsButtonClick(member);
    handler.call(view, event);
  });
}
