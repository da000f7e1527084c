export * from './Afloat';
export * from './Drowning';
export * from './drown';
export * from './Sea';
export * from './Shark';
export { nearestShark, sharksOf } from './snapAt';
export * from './splash';
export * from './Waves';
