export * from './ActionButton';
export * from './ActionPad';
export * from './Area';
export * from './watchAreas';
export * from './lockSteps';
