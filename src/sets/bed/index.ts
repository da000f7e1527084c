export * from './Bed';
export * from './Bedtime';
export * from './Dream';
export * from './DreamCloud';
