export * from './Diving';
export * from './Kelp';
export * from './Ocean';
