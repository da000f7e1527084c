export * from './BubblePanel';
export * from './remark';
export * from './Speech';
export * from './say';
export * from './Title';
export * from './words';
