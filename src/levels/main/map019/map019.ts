import { mapBase } from '@/level/bases/mapBase';

/** 一次不够，再来一次！ The walls are higher than a jump, so he jumps again in the air: the fans want an encore. */
export class map019 extends mapBase {}
