export * from './Drowning';
export * from './Sea';
export * from './Waves';
