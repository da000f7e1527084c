export * from './Crops';
export * from './dragTile';
export * from './FirstWord';
export * from './steps';
export * from './WordLevel';
export * from './WordPage';
export * from './writing';
