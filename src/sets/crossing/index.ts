export * from './CrossingLevel';
export * from './pieces';
