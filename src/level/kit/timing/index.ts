export * from './Timing';
export * from './TimingBar';
