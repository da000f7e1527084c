import { UpwardClimb } from '@/stages/climbing/kit';

/** A snow peak, climbed with plain jumps. */
export class map1002 extends UpwardClimb {}
