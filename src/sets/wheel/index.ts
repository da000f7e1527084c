export * from './GiftAndKeys';
export * from './handling';
export * from './LuckyWheel';
export * from './Wheel';
