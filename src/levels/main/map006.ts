import { mapBase } from '@/level/mapBase';

/** 密码是？ The heart suggests 520; the coins in the blocks know better. */
export class map006 extends mapBase {}
