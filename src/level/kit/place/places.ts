import { color } from '@/engine';

/** Colours of a ground, from below upwards. */
const soil = (earth: string, pebbles: string, shade: string, grass: string, rim: string) => ({
  earth: color(earth),
  pebbles: color(pebbles),
  shade: color(shade),
  grass: color(grass),
  rim: color(rim),
});

const MEADOW = soil('#b9794f', '#a5683f', '#a26641', '#5fb365', '#83cc86');
const SAND = soil('#e3b06c', '#d19c59', '#d19c59', '#f5d494', '#ffe5b4');

interface Place {
  /** Picture behind everything; none where the scene's own meadow shows. */
  backdrop?: string;
  /** What the ground is made of: painted earth, or a picture that tiles. */
  soil?: ReturnType<typeof soil>;
  floor?: string;
  /** Under an open sky clouds drift by. */
  clouds?: string;
}

const CLOUD = '2d/game/bg/cloud';

/** Where a level can play. */
export const PLACES = {
  meadow: { soil: MEADOW, clouds: CLOUD },
  spring: {
    backdrop: 'spring',
    soil: soil('#c08a5e', '#ad774c', '#a9744a', '#7cc567', '#a3dc86'),
    clouds: CLOUD,
  },
  autumn: {
    backdrop: 'autumn',
    soil: soil('#a9694a', '#955a3d', '#93583b', '#cf9448', '#e6b366'),
    clouds: CLOUD,
  },
  farm: {
    backdrop: 'farm',
    soil: soil('#9c6546', '#895539', '#875338', '#86b84f', '#aad06c'),
    clouds: CLOUD,
  },
  forest: {
    backdrop: 'forest',
    soil: soil('#8d6850', '#7b5843', '#785541', '#4b9c62', '#6cb67d'),
  },
  coast: {
    backdrop: 'coast',
    soil: soil('#d3b083', '#c09c6f', '#bd986b', '#62b96c', '#88cf8a'),
    clouds: CLOUD,
  },
  morning: {
    backdrop: 'morning',
    soil: soil('#a98078', '#966f69', '#936c66', '#6fae9b', '#93c8b4'),
  },
  sunset: { backdrop: 'sunset', soil: MEADOW },
  rain: {
    backdrop: 'rain',
    soil: soil('#8f6a54', '#7c5a47', '#7c5a47', '#5e9f72', '#7bb58b'),
    clouds: '2d/game/bg/cloudDark',
  },
  night: { backdrop: 'night', soil: soil('#5d4a5c', '#4d3c4f', '#4d3c4f', '#3f7a6b', '#548f7c') },
  snow: {
    backdrop: 'snow',
    soil: soil('#9db9cc', '#8aa8bd', '#8aa8bd', '#f4fafd', '#ffffff'),
    clouds: CLOUD,
  },
  desert: { backdrop: 'desert', soil: SAND },
  sea: { backdrop: 'sea', soil: SAND, clouds: CLOUD },
  underwater: { backdrop: 'underwater', soil: SAND },
  high: { backdrop: 'high', soil: MEADOW, clouds: CLOUD },
  space: { backdrop: 'space', soil: soil('#9d92c4', '#8a7fb4', '#8a7fb4', '#cfc7ea', '#e2dcf6') },
  cave: { backdrop: 'cave', soil: soil('#554a6d', '#483e5e', '#483e5e', '#7d6f9c', '#9285b0') },
  city: { backdrop: 'city', floor: '2d/game/ground/pavement128', clouds: CLOUD },
  indoor: { backdrop: 'indoor', floor: '2d/game/ground/floor128' },
} as const satisfies Record<string, Place>;

export type PlaceName = keyof typeof PLACES;

export const placeOf = (name: PlaceName): Place => PLACES[name];
