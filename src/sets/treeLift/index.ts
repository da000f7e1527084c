export * from './growing';
export * from './pieces';
