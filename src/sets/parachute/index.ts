export * from './Parachute';
export * from './ParachutePack';
