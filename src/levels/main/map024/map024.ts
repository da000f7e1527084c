import { mapBase } from '@/level/bases/mapBase';

/** 该怎么上去呢？ The stool falls a little short. The motto on the wall has it right: books are the ladder. */
export class map024 extends mapBase {}
