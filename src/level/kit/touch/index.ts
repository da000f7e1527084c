export * from './AnswersTry';
export * from './TapMsg';
export * from './WithinReach';
