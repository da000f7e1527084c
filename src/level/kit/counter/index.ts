export * from './CoinCounter';
export * from './RollingNumber';
export * from './riseUp';
export * from './Tally';
