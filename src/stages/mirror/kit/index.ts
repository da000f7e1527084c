export * from './addBalloon';
export * from './addCopy';
export * from './dropsOnto';
export * from './Glass';
export * from './HighSky';
export * from './MirrorLevel';
