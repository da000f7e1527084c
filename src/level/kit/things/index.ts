export * from './Balloon';
export * from './Buoyant';
export * from './Costume';
export * from './Figure';
export * from './Item';
export * from './Plant';
export * from './Prop';
export * from './Swing';
export type * from './ThingProps';
