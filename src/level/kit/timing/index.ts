export * from './Dial';
export * from './Needle';
export * from './Timing';
export * from './TimingBar';
