export * from './arc';
export * from './GlidingHero';
export * from './Leaning';
