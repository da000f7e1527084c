import type { PrefabChild, PrefabElement } from '@/engine';
import { Soil } from '../ground/Soil';
import { Title } from '../speech/Title';
import { Backdrop, Clouds } from './Backdrop';
import { Cat } from './Cat';
import { type PlaceName, placeOf } from './places';
import { Walls } from './Walls';

interface LevelProps {
  /** Name of the level, such as "map008". */
  name: string;
  title?: string;
  /** Where it plays: backdrop, ground and clouds follow from it. */
  place?: PlaceName;
  /** Nothing keeps the hero on the screen. */
  open?: boolean;
  children?: PrefabChild;
}

/** What all levels have in common, around what only this one has. */
export const Level = ({ name, title, place = 'meadow', open, children }: LevelProps) => {
  const { backdrop, clouds } = placeOf(place);
  const level = (
    <node name={name}>
      {!!backdrop && <Backdrop place={place} />}
      {!!clouds && <Clouds picture={clouds} />}
      {!!title && <Title text={title} />}
      {!open && <Walls />}
      <Cat />
      {children}
    </node>
  );
  settle(level, place);
  return level;
};

/** The ground of a place is everywhere the same, but where the level says otherwise. */
function settle(element: PrefabElement, place: PlaceName): void {
  if (element.kind === 'node') for (const child of element.children) settle(child, place);
  else if (element.type === Soil) element.props.place ??= place;
}
