export type { Draft } from './Draft';
export * from './SentenceLevel';
export * from './SentencePage';
export * from './SentenceRow';
