export * from './FakePause';
export * from './FakePauseLevel';
