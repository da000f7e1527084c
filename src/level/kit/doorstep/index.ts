export * from './Doorstep';
