export * from './CodeDoor';
export * from './doors';
export * from './OnlyOnGround';
export * from './rattle';
