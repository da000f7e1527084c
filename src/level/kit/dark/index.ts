export * from './Dark';
export * from './Darkness';
export * from './Light';
export * from './Spotlight';
