export * from './Campfire';
export * from './Flame';
export * from './HeatLines';
export * from './ignite';
