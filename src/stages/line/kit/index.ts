/** What line levels are made of, besides the main kit. `../README.md` tells what there is. */
export * from './Beam';
export * from './bodies';
export * from './Crag';
export * from './Egg';
export * from './Gunman';
export * from './grip';
export * from './Hint';
export * from './LineLevel';
export * from './LineStage';
export * from './LooseExit';
export * from './Monster';
export * from './points';
export * from './Surface';
export * from './Ufo';
export * from './UfoFlight';
export * from './UfoLevel';
export * from './Walker';
