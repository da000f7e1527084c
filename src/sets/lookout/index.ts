export * from './glareAt';
export * from './Lookout';
export * from './pounce';
