import { Component, type ComponentClass } from '../scene/Component';
import type { Node } from '../scene/Node';
import { flatten, type NodeProps, type PrefabChild, type PrefabElement, type Ref } from './element';

type PieceFunction = (props: never) => PrefabElement;
type ElementType = 'node' | ComponentClass | PieceFunction;

/** `<node>`, a component class or a piece of the kit becomes the plain description that a prefab is made of. */
export function jsx(
  type: ElementType,
  props: Record<string, unknown>,
  key?: unknown,
): PrefabElement {
  // The compiler takes an attribute named "key" out of the props; here it is one like any other.
  if (key !== undefined) props = { ...props, key };
  if (type === 'node') {
    const { children, ...own } = props as NodeProps;
    return { kind: 'node', props: own, children: flatten(children) };
  }
  if (isComponentClass(type)) return { kind: 'component', type, props };
  return type(props as never);
}

export const jsxs = jsx;

/** Several elements without a node around them. */
export const Fragment = (props: { children?: PrefabChild }) =>
  flatten(props.children) as unknown as PrefabElement;

function isComponentClass(type: ComponentClass | PieceFunction): type is ComponentClass {
  return type.prototype instanceof Component;
}

// biome-ignore lint/suspicious/noExplicitAny: matches every method
type Method = (...args: any[]) => any;

/** A field that points at a node or a component is given by name. */
type PropertyValue<T> = T extends Node | Component
  ? Ref<T>
  : T extends (infer Item)[]
    ? PropertyValue<Item>[]
    : T;

type PropertyKey<C> = {
  [K in keyof C]: K extends keyof Component | `_${string}`
    ? never
    : NonNullable<C[K]> extends Method
      ? never
      : K;
}[keyof C];

/** The properties of a component class: its public fields, all optional. */
export type PropertiesOf<C> = {
  [K in PropertyKey<C>]?: PropertyValue<C[K]>;
} & { enabled?: boolean };

export namespace JSX {
  export type Element = PrefabElement;
  export type ElementType = 'node' | ComponentClass | ((props: never) => PrefabElement);
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  export interface IntrinsicElements {
    node: NodeProps;
  }
  export type LibraryManagedAttributes<C, P> =
    C extends ComponentClass<infer T> ? PropertiesOf<T> : P;
}
