export * from './Footprint';
export * from './Forebears';
