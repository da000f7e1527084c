/** The engine's one door. */
export * from './actions/Action';
export { actionManager } from './actions/actionManager';
export * from './actions/actions';
export * from './actions/easing';
export * from './actions/staging';
export * from './animation';
export { AppEvent, app } from './app';
export * from './assets';
export * from './audio';
export { browserNetwork } from './browserNetwork';
export * from './draw';
export * from './host';
export * from './input';
export * from './physics';
export {
  type NodeProps,
  type PrefabChild,
  type PrefabElement,
  type Ref,
  ref,
} from './prefab/element';
export { clone, instantiate } from './prefab/instantiate';
export type { PropertiesOf } from './prefab/jsx-runtime';
export * from './scene/Component';
export { Emitter } from './scene/Emitter';
export { type Color, color, Rect, type Vec2, WHITE } from './scene/geometry';
export { Node, NodeEvent, TOP_Z_INDEX } from './scene/Node';
export { setSkeletonUnpacker } from './skeleton';
export { TestHost } from './testHost';
export * from './ui';
