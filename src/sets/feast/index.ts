export * from './FatHero';
