export * from './Shop';
export * from './Stall';
