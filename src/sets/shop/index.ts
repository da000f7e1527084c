export * from './Pitch';
export * from './Shop';
export * from './Stall';
