export * from './Glass';
export * from './MirrorLevel';
