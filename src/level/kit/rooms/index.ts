export * from './BallShelf';
export * from './Bulb';
export * from './Furniture';
export * from './Heavy';
export * from './intoRoom';
export * from './Room';
