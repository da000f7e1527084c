import { SwapPainting } from '@/stages/paintings/kit/SwapPainting';

/** The last supper. */
export class map4006 extends SwapPainting {}
