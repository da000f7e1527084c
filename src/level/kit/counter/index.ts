export * from './RollingNumber';
export * from './riseUp';
