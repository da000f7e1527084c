import { color } from '@/engine';
import { type PlaceName, placeOf, type SoilColors, soil } from '@/level/kit';

const HEATHER = soil('#6f5cb8', '#604ea6', '#5c4aa0', '#e58ad0', '#f7b5e6');
const DARK = soil('#463a80', '#3b3070', '#3b3070', '#a565b8', '#c487d2');
const SAND = soil('#b594dc', '#a482cf', '#a482cf', '#f0cdf0', '#fde4f8');
const SNOW = soil('#a79ce0', '#968ad3', '#968ad3', '#faf4ff', '#ffffff');
/** Its rim is the dye of a laid floor. */
const FLOOR = { ...HEATHER, rim: color('#c9b2ff') };

const SOILS: Partial<Record<PlaceName, SoilColors>> = {
  night: DARK,
  cave: DARK,
  volcano: DARK,
  desert: SAND,
  sea: SAND,
  underwater: SAND,
  snow: SNOW,
};

/** The colours of a place's ground behind the mirror. */
export const mirrorSoil = (place: PlaceName, isSlab: boolean): SoilColors =>
  placeOf(place).floor && !isSlab ? FLOOR : (SOILS[place] ?? HEATHER);
