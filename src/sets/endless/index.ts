export * from './EndlessGround';
export * from './MockingDoor';
export * from './RestStop';
export * from './RunawayDoor';
