export * from './DanglingKeyLevel';
export * from './pieces';
