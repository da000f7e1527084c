export * from './Somersault';
export * from './Space';
export * from './Spring';
export * from './sights';
