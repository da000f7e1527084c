export * from './EncoreCourse';
export * from './Fans';
