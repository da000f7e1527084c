export * from './BigMonsters';
export * from './shuffle';
