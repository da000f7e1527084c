export * from './BumpBlock';
export * from './BumpHop';
export * from './CodeBlock';
export * from './Crate';
export * from './FloorButton';
export * from './Plate';
export * from './popOut';
