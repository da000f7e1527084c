export * from './coverEars';
export * from './House';
export * from './Noise';
