export * from './BubblePanel';
export * from './Retort';
export * from './remark';
export * from './Speech';
export * from './say';
export * from './Title';
export * from './words';
