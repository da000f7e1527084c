/** The engine's one door. */
export * from './actions/Action';
export { actionManager } from './actions/actionManager';
export * from './actions/actions';
export * from './actions/easing';
export * from './app';
export * from './draw';
export * from './host';
export * from './physics/Collider';
export type { Contact } from './physics/Contact';
export * from './physics/RigidBody';
export * from './prefab/element';
export { clone, instantiate } from './prefab/instantiate';
export * from './scene/Component';
export { Emitter, type Listener } from './scene/Emitter';
export * from './scene/geometry';
export { Node, NodeEvent } from './scene/Node';
export { TestHost } from './testHost';
