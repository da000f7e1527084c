import { mapBase } from '@/level/bases/mapBase';

/** 漂洋过海 There is no other shore: the exit stands on the sea bed, and the pad that dives lies under the jump pad. */
export class map041 extends mapBase {}
