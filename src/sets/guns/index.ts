export * from './Gun';
export * from './GunProp';
export * from './Health';
export * from './Marcher';
export * from './PullDoor';
export * from './Shot';
export * from './Stream';
