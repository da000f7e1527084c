export * from './dragRestartButton';
export * from './hud';
