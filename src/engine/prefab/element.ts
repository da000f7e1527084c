/*
 * Describes prefabs as plain data: elements for nodes and components, nested as they were written,
 * and references by node name. Nothing is created here; `instantiate` turns the elements into
 * nodes and looks up the references.
 */
import type { Component, ComponentClass } from '../scene/Component';
import type { Color } from '../scene/geometry';
import type { Node } from '../scene/Node';

/** What `<node>` takes. Unset attributes keep the node's defaults. */
export interface NodeProps {
  name?: string;
  x?: number;
  y?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  angle?: number;
  skewX?: number;
  skewY?: number;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  opacity?: number;
  /** `color('#5fb365')` */
  color?: Color;
  zIndex?: number;
  active?: boolean;
  group?: string;
  children?: PrefabChild;
}

export interface NodeElement {
  kind: 'node';
  props: Omit<NodeProps, 'children'>;
  children: (NodeElement | ComponentElement)[];
}

export interface ComponentElement {
  kind: 'component';
  type: ComponentClass;
  props: Record<string, unknown>;
}

export type PrefabElement = NodeElement | ComponentElement;
/**
 * Lists and empty values are allowed so that children can come from a `map` or a condition.
 */
export type PrefabChild = PrefabElement | PrefabChild[] | null | undefined | false;

/** Points at another node of the same prefab, or at a component on it. Filled in when the prefab is instantiated. */
export class Ref<T = Node> {
  /**
   * Exists for the type checker only and is never set. Without it T would be unused, and a Ref to
   * one type would pass for a Ref to another.
   */
  declare readonly _points: T;

  constructor(
    readonly nodeName: string,
    readonly type?: ComponentClass,
  ) {}
}

export function ref(nodeName: string): Ref<Node>;
export function ref<T extends Component>(nodeName: string, type: ComponentClass<T>): Ref<T>;
export function ref(nodeName: string, type?: ComponentClass): Ref<unknown> {
  return new Ref(nodeName, type);
}

/**
 * Keeps the written order and drops empty values: [a, [false, b], null] becomes [a, b].
 */
export function flatten(child: PrefabChild, into: PrefabElement[] = []): PrefabElement[] {
  if (Array.isArray(child)) for (const inner of child) flatten(inner, into);
  else if (child) into.push(child);
  return into;
}
