export * from './Stampede';
