export * from './Cottage';
export * from './firework';
export * from './Lanterns';
