/** Event of the app: somebody in the level has said that only a new attempt helps. */
export const START_OVER = 'start-over';
