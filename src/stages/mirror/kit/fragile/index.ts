export * from './FragileLevel';
export * from './pieces';
