export * from './CameraFollow';
export * from './RideWithCamera';
export * from './ScreenFlip';
