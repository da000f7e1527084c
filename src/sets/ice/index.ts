export * from './Camp';
export * from './Camping';
export * from './crates';
export * from './FrozenPond';
export * from './Pond';
export * from './slide';
