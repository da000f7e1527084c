export * from './DoubleDoor';
export * from './Doubles';
export * from './HpBar';
export * from './shudder';
