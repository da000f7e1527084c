import { color, ScreenFixed, Sprite } from '@/engine';
import { FillsFrame } from '@/level/scene/FillsFrame';
import { Picture } from '../things/Picture';
import { Drift } from './Drift';
import { type PlaceName, placeOf } from './places';

/** Of a picture; they join sideways. */
const WIDTH = 1279;
const HEIGHT = 768;
/** Where the backdrops `meadow`, `farm`, `sea` and `coast` end at the top. */
const HIGH_SKY = color('#5bb8ec');

interface BackdropProps {
  place: PlaceName;
  scrolls?: number;
  mirrored?: boolean;
}

/**
 * What lies far behind a level: it stays while the camera moves. With `scrolls` it is a wall that the hero walks
 * along, as many pictures long.
 */
export const Backdrop = ({ place, scrolls = 0, mirrored }: BackdropProps) => {
  const path = `2d/game/bg/${placeOf(place).backdrop ?? 'meadow'}`;
  const pictures = scrolls ? Array.from({ length: scrolls + 2 }, (_, i) => i - 1) : [0];
  return (
    <node name="backdrop" zIndex={-100}>
      {!scrolls && [<ScreenFixed />, <FillsFrame />]}
      {pictures.map((i) => (
        <Picture path={path} x={i * WIDTH} scaleX={mirrored ? -1 : 1} />
      ))}
    </node>
  );
};

/** The sky above a backdrop that stays behind: it goes on from the picture's upper edge. */
export const Sky = ({ place, zIndex = -101 }: { place: PlaceName; zIndex?: number }) => (
  <node
    name="sky"
    zIndex={zIndex}
    width={4000}
    height={4000}
    color={placeOf(place).sky ?? HIGH_SKY}
  >
    <ScreenFixed />
    <Sprite path="2d/ui/common/singleColor" />
  </node>
);

/** A backdrop that stays behind when the camera climbs or pans, with open sky above it, or more of its wall. */
export const Landscape = ({ place, length = 1 }: { place: PlaceName; length?: number }) => (
  <>
    <Sky place={place} />
    {placeOf(place).isIndoors && (
      <node name="wall" y={HEIGHT - 1} scaleY={-1} zIndex={-101}>
        <Backdrop place={place} scrolls={length} />
      </node>
    )}
    <Backdrop place={place} scrolls={length} />
  </>
);

/** Clouds that drift by. `picture` is the path of the first of three without its number, or of one. */
export const Clouds = ({ picture = '2d/game/bg/cloud' }) => {
  const path = (i: number) => (picture.endsWith('cloud') ? picture + i : picture);
  return (
    <node name="clouds" zIndex={-90} opacity={215}>
      <ScreenFixed />
      <Picture path={path(1)} x={-170} y={176} scale={0.8}>
        <Drift speed={7} />
      </Picture>
      <Picture path={path(2)} x={240} y={72} scale={0.8}>
        <Drift speed={11} />
      </Picture>
    </node>
  );
};
