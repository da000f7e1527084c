export * from './Copycat';
export * from './CopycatMonster';
export * from './FakeDoor';
