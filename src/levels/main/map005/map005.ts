import { mapBase } from '@/level/bases/mapBase';

/** 门飞起来啦！ Balloons carry the exit away. Burst them and it comes down again. */
export class map005 extends mapBase {}
