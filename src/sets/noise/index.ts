export * from './coverEars';
export * from './House';
export * from './Loudspeaker';
export * from './Noise';
