/** The gorge: x of its walls, heights of its banks, of the sea in it and of its bed. No jump leads up from the bed. */
export const GORGE = { from: -258, to: 302, top: -20, sea: -100, bed: -232 };
