export * from './Speech';
export * from './Title';
export * from './words';
