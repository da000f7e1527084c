export * from './hud';
