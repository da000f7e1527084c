export * from './DanglingKeyLevel';
export * from './PitWalls';
export * from './pieces';
