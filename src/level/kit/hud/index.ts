export * from './dragRestartButton';
export * from './hud';
export * from './LiftLabel';
