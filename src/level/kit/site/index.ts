export * from './SteelBox';
