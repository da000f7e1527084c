export * from './ClockLevel';
export * from './ClockShop';
