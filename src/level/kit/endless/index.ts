export * from './EndlessGround';
