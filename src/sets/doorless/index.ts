export * from './DoorlessLevel';
export * from './pieces';
