export * from './Pad';
export * from './PadCopy';
