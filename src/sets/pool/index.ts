export * from './HidingPad';
export * from './Pool';
export * from './poolSteps';
