export * from './Camp';
export * from './Camping';
export * from './FrozenPond';
export * from './Pond';
export * from './slide';
