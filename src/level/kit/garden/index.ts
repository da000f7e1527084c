export * from './growOut';
export * from './Seedling';
