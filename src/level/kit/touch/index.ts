export * from './AnswersTry';
export * from './TapMsg';
export * from './WithinReach';
export * from './boxes';
export * from './DragRules';
export * from './dragAndDrop';
export * from './gestures';
