export * from './Crops';
export * from './dragTile';
export * from './steps';
export * from './WordPage';
export * from './writing';
