export * from './beating';
export * from './Girlfriend';
export * from './gifts';
