export * from './brawl';
export * from './Customer';
export * from './randomItem';
export * from './Till';
