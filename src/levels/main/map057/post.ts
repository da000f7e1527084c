/** Pixels between which the post stretches; any longer and the packet would leave the screen. */
export const SHORTEST = 64;
export const LONGEST = 330;
/** The packet lies on its top: so many pixels lower in the level than the post is long. */
export const PACKET_BELOW = 89;
