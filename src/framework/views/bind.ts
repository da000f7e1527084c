import type { Component, ComponentClass, Node } from '@/engine';
import type { TouchHandler } from '../touch/touchHandlers';

/** What can hand its touches to a view's handler. */
export interface Touchable {
  registerOnTouchCallback(callback: TouchHandler): void;
}

/** Holds the place of a member until its view's prefab is there. */
export class Binding {
  constructor(
    /** Which component of the node is meant; none means the node itself. */
    readonly type?: ComponentClass,
    readonly onTouch?: TouchHandler,
    readonly kind: 'one' | 'optional' | 'series' = 'one',
  ) {}
}

/**
 * Declares a member of a view that is the prefab's node `CC_<member>`, or the component of the given type on
 * that node, added there if need be. A button's touches go to the handler. Null until `onResourceLoaded`.
 *
 *     nodeDoor = bind();
 *     buttonClose = bind(ScleableButton, this.onTouchButtonClose);
 */
export function bind(): Node;
export function bind<T extends Component>(type: ComponentClass<T>): T;
export function bind<T extends Component & Touchable>(
  type: ComponentClass<T>,
  onTouch: TouchHandler,
): T;
export function bind(type?: ComponentClass, onTouch?: TouchHandler): unknown {
  return new Binding(type, onTouch);
}

/** Like `bind`, for a node that not every prefab of the view has. */
export function bindOptional(): Node | null;
export function bindOptional<T extends Component>(type: ComponentClass<T>): T | null;
export function bindOptional<T extends Component & Touchable>(
  type: ComponentClass<T>,
  onTouch: TouchHandler,
): T | null;
export function bindOptional(type?: ComponentClass, onTouch?: TouchHandler): unknown {
  return new Binding(type, onTouch, 'optional');
}

/** Like `bind`, for numbered nodes: `nodeKey = bindSeries()` lists `CC_nodeKey1`, `CC_nodeKey2` and so on. */
export function bindSeries(): Node[];
export function bindSeries<T extends Component>(type: ComponentClass<T>): T[];
export function bindSeries<T extends Component & Touchable>(
  type: ComponentClass<T>,
  onTouch: TouchHandler,
): T[];
export function bindSeries(type?: ComponentClass, onTouch?: TouchHandler): unknown {
  return new Binding(type, onTouch, 'series');
}
