import { type Color, color } from '@/engine';

/** Colours of a ground, from below upwards. */
export const soil = (
  earth: string,
  pebbles: string,
  shade: string,
  grass: string,
  rim: string,
) => ({
  earth: color(earth),
  pebbles: color(pebbles),
  shade: color(shade),
  grass: color(grass),
  rim: color(rim),
});

export type SoilColors = ReturnType<typeof soil>;

const MEADOW = soil('#b9794f', '#a5683f', '#a26641', '#5fb365', '#83cc86');
const SAND = soil('#e3b06c', '#d19c59', '#d19c59', '#f5d494', '#ffe5b4');
const WOOD = soil('#a9683a', '#97592f', '#97592f', '#c9824a', '#dc9a62');
const NIGHT = soil('#5d4a5c', '#4d3c4f', '#4d3c4f', '#3f7a6b', '#548f7c');
const STONE = soil('#7d889b', '#707b8e', '#707b8e', '#b9c3d2', '#d6dde7');

interface Place {
  /** Picture behind everything; none where the scene's own meadow shows. */
  backdrop?: string;
  /** What ground and platforms are painted with. */
  soil: SoilColors;
  /** A picture that tiles, in place of painted ground. */
  floor?: string;
  /** The backdrop shows water or sky below the ground line, so a gap in the ground is no pit. */
  isOpenBelow?: boolean;
  /** In which its backdrop ends at the top, where that isn't the meadow's blue. */
  sky?: Color;
  isIndoors?: boolean;
  /** Under an open sky clouds drift by. */
  clouds?: string;
}

const CLOUD = '2d/game/bg/cloud';

const room = (backdrop: string, floor: string, platforms = WOOD): Place => ({
  backdrop,
  soil: platforms,
  floor: `2d/game/ground/${floor}`,
  isIndoors: true,
});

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
    sky: color('#7cc3b8'),
    soil: soil('#8d6850', '#7b5843', '#785541', '#4b9c62', '#6cb67d'),
  },
  coast: {
    backdrop: 'coast',
    isOpenBelow: true,
    soil: soil('#d3b083', '#c09c6f', '#bd986b', '#62b96c', '#88cf8a'),
    clouds: CLOUD,
  },
  morning: {
    backdrop: 'morning',
    soil: soil('#a98078', '#966f69', '#936c66', '#6fae9b', '#93c8b4'),
  },
  sunset: { backdrop: 'sunset', sky: color('#6a6fc4'), soil: MEADOW },
  rain: {
    backdrop: 'rain',
    sky: color('#7f97ad'),
    soil: soil('#8f6a54', '#7c5a47', '#7c5a47', '#5e9f72', '#7bb58b'),
    clouds: '2d/game/bg/cloudDark',
  },
  night: { backdrop: 'night', soil: NIGHT },
  starlit: { backdrop: 'starlit', soil: NIGHT },
  lakeside: {
    backdrop: 'lakeside',
    soil: soil('#5a5566', '#4b4758', '#4b4758', '#4c9480', '#69ad96'),
  },
  haunted: {
    backdrop: 'haunted',
    soil: soil('#43375c', '#392e50', '#392e50', '#6a5a8f', '#8373a8'),
  },
  snow: {
    backdrop: 'snow',
    sky: color('#7fbfe6'),
    soil: soil('#9db9cc', '#8aa8bd', '#8aa8bd', '#f4fafd', '#ffffff'),
    clouds: CLOUD,
  },
  desert: { backdrop: 'desert', sky: color('#7fcbe8'), soil: SAND },
  sea: { backdrop: 'sea', isOpenBelow: true, soil: SAND, clouds: CLOUD },
  underwater: { backdrop: 'underwater', isOpenBelow: true, soil: SAND },
  high: { backdrop: 'high', isOpenBelow: true, soil: MEADOW, clouds: CLOUD },
  space: { backdrop: 'space', soil: soil('#9d92c4', '#8a7fb4', '#8a7fb4', '#cfc7ea', '#e2dcf6') },
  volcano: {
    backdrop: 'volcano',
    soil: soil('#4a3a4c', '#3d2f40', '#c8532f', '#b0909a', '#d6bcbc'),
  },
  cave: {
    backdrop: 'cave',
    sky: color('#3a3150'),
    soil: soil('#554a6d', '#483e5e', '#483e5e', '#7d6f9c', '#9285b0'),
  },
  city: { backdrop: 'city', soil: STONE, floor: '2d/game/ground/pavement128' },
  indoor: room('indoor', 'floor128'),
  bedroom: room('bedroom', 'floorPale128'),
  livingRoom: room('livingRoom', 'floor128'),
  stage: room('stage', 'floorStage128'),
  shop: room('shop', 'floorTiles128', STONE),
  museum: room('museum', 'floorTiles128', STONE),
  gym: room('gym', 'floorPale128'),
  salon: room('salon', 'floorTiles128', STONE),
  office: room('office', 'floorCarpet128', STONE),
} as const satisfies Record<string, Place>;

export type PlaceName = keyof typeof PLACES;

export const placeOf = (name: PlaceName): Place => PLACES[name];
