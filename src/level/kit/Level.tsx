import type { PrefabChild, PrefabElement } from '@/engine';
import { ENTRY_HEIGHT, EntryDoor } from './doors/EntryDoor';
import { Pit } from './ground/Pit';
import { Soil } from './ground/Soil';
import { Backdrop, Clouds, Landscape } from './place/Backdrop';
import { Cat } from './place/Cat';
import { type PlaceName, placeOf } from './place/places';
import { Walls } from './place/Walls';
import { Retort } from './speech/Retort';
import { Title } from './speech/Title';
import { gapsOf, heroStart } from './survey';

/** Pixels by which the hero has come out of his door. */
const FIRST_STEP = 72;
/** Pixels by which his figure is wider than his body: at the edge of the screen he is seen whole. */
const ELBOW = 20;
/** Farther out the narrowest screen would cut the door. */
const OUTERMOST = 468;
/** What the door behind him says to pokes. */
const NO_WAY_BACK = ['我只出不进！', '往前走，\n别回头~'];

export interface LevelProps {
  /** Name of the level, such as "map008". */
  name: string;
  title?: string;
  /** Where it plays: backdrop, ground and clouds follow from it. */
  place?: PlaceName;
  /** The backdrop the other way round, where its window or its sun is in the way. */
  mirrored?: boolean;
  /** The backdrop stays behind when the camera climbs or pans, by so many screens. The level brings its own clouds. */
  scrolls?: boolean | number;
  /** Nothing keeps the hero on the screen. */
  open?: boolean;
  /** x of the door that he came from, if not just behind him; false where there is none, or the level has its own. */
  entry?: number | false;
  /** False where no cat may sit. */
  cat?: boolean;
  /** False where a gap in the ground shows the backdrop. */
  pits?: boolean;
  children?: PrefabChild;
}

/** What all levels have in common, around what only this one has. */
export const Level = ({
  name,
  title,
  place = 'meadow',
  mirrored,
  scrolls,
  open,
  entry,
  cat = true,
  pits = !placeOf(place).isOpenBelow,
  children,
}: LevelProps) => {
  const { backdrop, clouds } = placeOf(place);
  const pieces = piecesOf(children);
  const door = entryOf(pieces, entry);
  const level = (
    <node name={name}>
      {!!scrolls && <Landscape place={place} length={Number(scrolls)} />}
      {!scrolls && !!backdrop && <Backdrop place={place} mirrored={mirrored} />}
      {!scrolls && !!clouds && <Clouds picture={clouds} />}
      {pits && gapsOf(pieces).map((gap) => <Pit {...gap} />)}
      {!!title && <Title text={title} />}
      {!open && <Walls inset={ELBOW} />}
      {!!door && (
        <EntryDoor {...door}>
          <Retort line={NO_WAY_BACK} />
        </EntryDoor>
      )}
      {cat && (door ? <Cat x={door.x} y={door.y + ENTRY_HEIGHT} /> : <Cat />)}
      {pieces}
    </node>
  );
  settle(level, place);
  return level;
};

function piecesOf(child: PrefabChild): PrefabElement[] {
  if (Array.isArray(child)) return child.flatMap(piecesOf);
  return child ? [child] : [];
}

function entryOf(pieces: PrefabElement[], entry?: number | false) {
  const start = heroStart(pieces);
  if (!start || entry === false) return null;
  const behind = Math.min(Math.abs(start.x) + FIRST_STEP, Math.max(OUTERMOST, Math.abs(start.x)));
  return { x: entry ?? (start.x > 0 ? behind : -behind), y: start.y };
}

/** The ground of a place is everywhere the same, but where the level says otherwise. */
function settle(element: PrefabElement, place: PlaceName): void {
  if (element.kind === 'node') for (const child of element.children) settle(child, place);
  else if (element.type === Soil) element.props.place ??= place;
}
