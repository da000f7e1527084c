export * from './AnswersTry';
export * from './boxes';
export * from './DragRules';
export * from './dragAndDrop';
export * from './gestures';
export * from './Swings';
export * from './TapMsg';
export * from './WithinReach';
