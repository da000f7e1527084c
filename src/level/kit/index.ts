/** Pieces that levels are made of. `README.md` tells what there is. */
export * from './areas';
export * from './Backdrop';
export * from './blocks';
export * from './Cat';
export * from './doors';
export * from './Ground';
export * from './Hero';
export * from './Level';
export * from './Platform';
export { Speech } from './parts/Speech';
export { PLACES, type PlaceName } from './places';
export * from './popOut';
export * from './Title';
export * from './things';
export * from './Walls';
export * from './words';
