import { color, Label, type PrefabElement, Sprite } from '@/engine';
import {
  Backdrop,
  Level,
  type LevelProps,
  type PlaceName,
  placeOf,
  Soil,
  TITLE_EDGE,
} from '@/level/kit';
import { Glass } from './Glass';
import { mirrorSoil } from './mirrorSoil';

const MIRROR_EDGE = color('#5b3aa6');
const DARK_PLACES: readonly PlaceName[] = ['night', 'cave', 'space', 'volcano', 'stage'];

/**
 * A `Level` as the mirror shows it: the backdrop the other way round and in violet, the ground in the colours of
 * this world, and a frame around it all. Whoever and whatever stands in it looks as in the main line.
 */
export const MirrorLevel = ({
  place = 'meadow',
  mirrored = true,
  children,
  ...rest
}: LevelProps) => {
  const isBare = !rest.scrolls && !placeOf(place).backdrop;
  const level = (
    <Level place={place} mirrored={mirrored} {...rest}>
      {isBare && <Backdrop place={place} mirrored={mirrored} />}
      <Glass dark={DARK_PLACES.includes(place)} />
      {children}
    </Level>
  );
  reflect(level, rest.entry !== false);
  return level;
};

/** With `bByMirror` the hero has not come through a door, but out of a looking glass. */
function reflect(element: PrefabElement, bByMirror: boolean): void {
  if (element.kind === 'node') {
    for (const child of element.children) reflect(child, bByMirror);
    return;
  }
  const { type, props } = element;
  if (type === Soil) {
    props.colors ??= mirrorSoil(props.place as PlaceName, !!props.isSlab);
  } else if (type === Label && props.outlineColor === TITLE_EDGE) {
    props.outlineColor = props.shadowColor = MIRROR_EDGE;
  } else if (type === Sprite && props.path === '2d/game/garden/groundPiece') {
    props.path = '2d/game/mirror/groundPiece';
  } else if (type === Sprite && bByMirror && props.path === '2d/game/common/door01') {
    props.path = '2d/game/mirror/lookingGlass';
  }
}
