export * from './handling';
export * from './LuckyWheel';
export * from './Wheel';
