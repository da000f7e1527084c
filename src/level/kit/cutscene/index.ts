export * from './Aside';
export * from './CutScene';
export * from './steps';
