export * from './EndlessGround';
export * from './RestStop';
export * from './RunawayDoor';
