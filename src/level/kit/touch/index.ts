export * from './TapMsg';
export * from './WithinReach';
