export * from './BarredWood';
export * from './throwBack';
