/*
 * Builds node trees, either from a prefab or as a copy of a living node. Both ways work in two
 * passes: first all nodes and components are made, then the components get their properties. Only
 * then does each possible target of a reference exist, wherever it stands in the tree.
 */
import type { Component } from '../scene/Component';
import { Node } from '../scene/Node';
import { type ComponentElement, type NodeElement, type PrefabElement, Ref } from './element';
import { copyProperties, copyRecord } from './properties';

interface Pending {
  component: Component;
  props: Record<string, unknown>;
}

/** Makes a fresh tree from a prefab. Nothing in it lives before it gets a living parent. */
export function instantiate(prefab: PrefabElement): Node {
  // Component properties are resolved against a root node, so a lone component cannot be a prefab.
  if (prefab.kind !== 'node') throw new Error('A prefab must have one <node> around everything.');
  const pending: Pending[] = [];
  const root = build(prefab, pending);
  // Components were noted in document order, and their properties are set in that order too.
  for (const { component, props } of pending) assign(component, props, root);
  return root;
}

function build(element: NodeElement, pending: Pending[]): Node {
  const node = new Node();
  Object.assign(node, given(element.props));
  for (const child of element.children) {
    if (child.kind === 'node') node.addChild(build(child, pending));
    else pending.push(attach(node, child));
  }
  return node;
}

function attach(node: Node, element: ComponentElement): Pending {
  // Created without arguments, so a component's constructor must manage without its properties.
  const component = new element.type();
  node._attach(component);
  return { component, props: element.props };
}

function assign(component: Component, props: Record<string, unknown>, root: Node): void {
  for (const [key, value] of Object.entries(given(props))) {
    // Written through setters where the component has them. By now the component is attached to
    // its node.
    if (key !== 'children') Reflect.set(component, key, resolve(value, root, component));
  }
}

/** An attribute handed on as undefined was never given: the default stays. */
function given(props: object): Record<string, unknown> {
  return Object.fromEntries(Object.entries(props).filter(([, value]) => value !== undefined));
}

function resolve(value: unknown, root: Node, owner: Component): unknown {
  // Builds a new array for each instance, with references inside it resolved as well, at any
  // depth.
  if (Array.isArray(value)) return value.map((item) => resolve(item, root, owner));
  if (!(value instanceof Ref)) return copyRecord(value);
  // The root is compared first, so it wins if a node below it has the same name.
  const node = root.name === value.nodeName ? root : root.find(value.nodeName);
  const target = value.type ? node?.getComponent(value.type) : node;
  // Either no node has this name, or the node lacks the wanted component. Throwing here means that
  // the caller never gets a half-filled tree.
  if (!target) {
    throw new Error(
      `${owner.constructor.name} on "${owner.node.name}" points at "${value.nodeName}", which is not in the prefab "${root.name}".`,
    );
  }
  return target;
}

/**
 * A copy of a living node, without a parent: children, components and their properties come along.
 * References into the copied part point into the copy. Touch handlers, running actions and state do not come along.
 */
export function clone(original: Node): Node {
  // Maps each copied node and component to its copy, so that `copyProperties` can tell references
  // into the copied part from those that lead outside.
  const twins = new Map<unknown, unknown>();
  const copy = cloneTree(original, twins);
  for (const [from, to] of twins) {
    // Nodes are in the map only as targets; their own values were already copied by `cloneTree`.
    if (!(from instanceof Node)) copyProperties(from as Component, to as Component, twins);
  }
  return copy;
}

function cloneTree(original: Node, twins: Map<unknown, unknown>): Node {
  const copy = new Node(original.name);
  twins.set(original, copy);
  copy.group = original.group;
  copy.setPosition(original.x, original.y);
  copy.setScale(original.scaleX, original.scaleY);
  copy.angle = original.angle;
  copy.skewX = original.skewX;
  copy.skewY = original.skewY;
  copy.setContentSize(original.width, original.height);
  copy.setAnchorPoint(original.anchorX, original.anchorY);
  copy.opacity = original.opacity;
  copy.color = original.color;
  copy.zIndex = original.zIndex;
  // A copy of an inactive template is inactive too, so it can be prepared before it is shown.
  copy.active = original.active;
  for (const component of original.components) {
    // Transient components and children are left out of the map as well, so they have no twin to
    // point to.
    if (component.transient) continue;
    const twin = new (component.constructor as new () => Component)();
    copy._attach(twin);
    twins.set(component, twin);
  }
  // Children are copied depth first and added in their old order.
  for (const child of original.children) {
    if (!child.transient) copy.addChild(cloneTree(child, twins));
  }
  return copy;
}
