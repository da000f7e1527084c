export * from './freeze';
export * from './LetHeroPass';
export * from './Lively';
export * from './puff';
export * from './Springy';
