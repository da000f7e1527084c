export * from './angler';
export * from './Line';
export * from './sink';
export * from './Tackle';
