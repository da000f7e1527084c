export * from './Furniture';
