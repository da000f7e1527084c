/** Heights of the cliff from which he fishes, and of the water. */
export const CLIFF = 50;
export const SURFACE = -190;

/** Where he stands with the rod. */
export const STAND = { x: -350, y: CLIFF };

/** Heights of the river god: out of sight and risen; and the place of his offer, counted from his own. */
export const GOD = { deep: -500, risen: -250, offer: { x: -18, y: 255 } };
