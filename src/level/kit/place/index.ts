export * from './Backdrop';
export * from './Cat';
export * from './Drift';
export * from './places';
export * from './ScreenEdge';
export * from './Walls';
