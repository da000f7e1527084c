export * from './BumpHop';
export * from './blocks';
export * from './Plate';
export * from './popOut';
