export * from './ActionButton';
export * from './ActionPad';
export * from './Area';
export * from './lockSteps';
export * from './watchAreas';
