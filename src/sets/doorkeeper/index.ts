export * from './Doorkeeper';
export * from './Doorkeeping';
