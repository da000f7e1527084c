export * from './SentenceLevel';
export * from './SentencePage';
export * from './SentenceRow';
