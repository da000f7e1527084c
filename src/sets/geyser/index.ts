export * from './Fountain';
export * from './Geyser';
