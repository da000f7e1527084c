import { mapBase } from '@/level/mapBase';

/** 好像够不着？ Even from the crate he just misses the island. One of the clouds isn't mere scenery. */
export class map003 extends mapBase {}
