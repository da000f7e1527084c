export * from './Audience';
