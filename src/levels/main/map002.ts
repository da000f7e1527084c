import { mapBase } from '@/level/mapBase';

/** 想办法跳上去 The ledge is a little too high for him. The crate that he ran past is just what he lacks. */
export class map002 extends mapBase {}
