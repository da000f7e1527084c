export * from './LuckyWheel';
export * from './Wheel';
