import { mapBase } from '@/level/bases/mapBase';

/** 进门就过关了！ Nothing but a walk to the door. */
export class map001 extends mapBase {}
