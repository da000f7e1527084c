/** The camera's x for each view. */
export const VIEW = { leftOffice: 0, rightOffice: 1024, storeroom: 2970, street: 5002 };
/** x at which the view swings from one half of the office to the other. */
export const SEAM = 480;
/** Seconds of that swing, in which he walks so many pixels on: at the seam itself he would stand half in the picture. */
export const SWING = { seconds: 0.3, way: 85 };
