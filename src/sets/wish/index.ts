export * from './BarsTheWay';
export * from './Wisher';
