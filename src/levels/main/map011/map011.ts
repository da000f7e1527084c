import { DoorlessLevel } from '@/sets/doorless';

/** 这关没门吗？ It has one, in its title. Gardening, which helped before, brings flowers and nothing else. */
export class map011 extends DoorlessLevel {}
