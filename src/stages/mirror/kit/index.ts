export * from './addBalloon';
export * from './dropsOnto';
export * from './Glass';
export * from './MirrorLevel';
