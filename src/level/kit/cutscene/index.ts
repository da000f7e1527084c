export * from './CutScene';
export * from './steps';
