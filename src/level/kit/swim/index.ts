export * from './Diving';
export * from './Ocean';
