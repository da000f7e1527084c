export * from './Campfire';
export * from './FireDrill';
export * from './Flame';
export * from './HeatLines';
export * from './ignite';
export * from './LooseFire';
export * from './Scorching';
export * from './TooHot';
