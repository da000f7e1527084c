export * from './BubblePanel';
export * from './Retort';
export * from './remark';
export * from './Speech';
export * from './SpeechFrame';
export * from './say';
export * from './Title';
export * from './words';
