export * from './sights';
