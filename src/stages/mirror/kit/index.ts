export * from './addBalloon';
export * from './dropsOnto';
export * from './Glass';
export * from './HighSky';
export * from './MirrorLevel';
