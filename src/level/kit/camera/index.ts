export * from './CameraFollow';
export * from './comeDown';
export * from './RideWithCamera';
export * from './ScreenFlip';
export * from './trail';
