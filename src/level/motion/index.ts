export * from './Flicker';
export * from './FlipBook';
export * from './flight';
export * from './LeavesAtWin';
export * from './Lively';
export * from './puff';
export * from './Springy';
export * from './wobble';
