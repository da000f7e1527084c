export * from './areas';
export * from './FromAbove';
export * from './Ground';
export * from './GroundShadow';
export * from './Hedge';
export * from './Platform';
export * from './Soil';
