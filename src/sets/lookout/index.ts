export * from './Lookout';
export * from './pounce';
