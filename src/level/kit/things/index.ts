export * from './Buoyant';
export * from './Swing';
export * from './things';
