export * from './rubLamp';
