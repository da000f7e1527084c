import { DanglingKeyLevel } from '@/level/kit/danglingKey';

/**
 * 富贵险中求 Burst its balloon, and the key drops among the spikes. The other balloon can be tied to it: then it hangs
 * above them, and the hero snatches it on his leap across.
 */
export class map036 extends DanglingKeyLevel {}
