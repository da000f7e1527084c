/** Event of the app: somebody in the level has said that only a new attempt helps. */
export const START_OVER = 'start-over';
/** Event of the app: the player has done something that may save this one, or has won it after all. */
export const GO_ON = 'go-on';
