export * from './Offer';
export * from './River';
export * from './RiverGod';
