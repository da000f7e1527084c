export * from './Aqueduct';
export * from './DesertBed';
