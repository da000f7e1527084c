export * from './Hut';
