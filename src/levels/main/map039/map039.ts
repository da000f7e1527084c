import { HudLevel } from '@/level/kit/hud/HudLevel';

/** 天无绝人之路2. This time the pit is just a pit. The level's label comes down as a lift to the high road. */
export class map039 extends HudLevel {}
