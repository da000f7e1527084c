export * from './Backdrop';
export * from './Cat';
export * from './Drift';
export * from './FillsFrame';
export * from './Level';
export * from './places';
export * from './ScreenEdge';
export * from './Walls';
