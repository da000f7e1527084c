import type { Component, ComponentClass, Node } from '@/engine';
import type { TouchHandler } from '../touch/touchHandlers';

/** What can hand its touches to a view's handler. */
export interface Touchable {
  registerOnTouchCallback(callback: TouchHandler): void;
}

export type PartClass = ComponentClass | typeof Node;
type Kind = 'one' | 'optional' | 'series';

/** Holds the place of a member until its view's prefab is there. */
export class Binding {
  constructor(
    readonly kind: Kind,
    /** The component that is meant; none or `Node` means the node itself. */
    readonly type?: PartClass,
    readonly onTouch?: TouchHandler,
  ) {}
}

type Member<T, K extends Kind> = { one: T; optional: T | null; series: T[] }[K];

/** What can be bound: a node or one of its components, and whoever takes touches with a handler for them. */
interface Bind<K extends Kind> {
  (type?: typeof Node, onTouch?: TouchHandler): Member<Node, K>;
  <T extends Component>(type: ComponentClass<T>): Member<T, K>;
  <T extends Component & Touchable>(type: ComponentClass<T>, onTouch: TouchHandler): Member<T, K>;
}

/** The types promise what the view later puts in the binding's place. */
const bindAs = <K extends Kind>(kind: K) =>
  ((type?: PartClass, onTouch?: TouchHandler): unknown =>
    new Binding(kind, type, onTouch)) as Bind<K>;

/**
 * Declares a member of a view that is the prefab's node `CC_<member>`, or the component of the given type on
 * that node, added there if need be. Null until `onResourceLoaded`.
 *
 *     nodeDoor = bind();
 *     nodeRope = bind(Node, this.onTouchRope);
 *     buttonClose = bind(ScleableButton, this.onTouchButtonClose);
 */
export const bind = bindAs('one');

/** Like `bind`, for a node that not every prefab of the view has. */
export const bindOptional = bindAs('optional');

/** Like `bind`, for numbered nodes: `nodeKey = bindSeries()` lists `CC_nodeKey1`, `CC_nodeKey2` and so on. */
export const bindSeries = bindAs('series');
