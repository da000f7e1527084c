export * from './EndlessGround';
export * from './RestStop';
