import { mapBase } from '@/level/bases/mapBase';

/** 好像够不着？ Even from the crate he just misses the island. One of the clouds isn't mere scenery, and says so. */
export class map003 extends mapBase {}
