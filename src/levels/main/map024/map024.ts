import { mapBase } from '@/level/bases/mapBase';

/**
 * 该怎么上去呢？ The ladder falls to pieces, and the stool with a book on it a little short. The motto on the wall has it
 * right: what he lacks are more books.
 */
export class map024 extends mapBase {}
