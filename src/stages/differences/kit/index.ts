export * from './DifferencesLevel';
export * from './dragTogether';
export * from './FoundWord';
export * from './motions';
export * from './Pair';
export * from './Pic';
export * from './pieces';
export * from './TwoPictures';
