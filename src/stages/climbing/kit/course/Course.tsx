import { BoxCollider, type PrefabChild, RigidBody, ScreenFixed, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  BOTTOM,
  FAR,
  FillsFrame,
  Ground,
  Level,
  Picture,
  type PlaceName,
  Walls,
} from '@/level/kit';
import { Ledge } from '../footing/Ledge';
import { Teleporter } from '../run/Teleporter';
import { Altitude } from './Altitude';
import { Parallax, PICTURE_WIDTH } from './Parallax';

/** x of the two walls between which an upward course lies. */
export const WALL = 490;
/** Pixels by which the rough face of a cliff stands out, and the width of its picture. */
const CLIFF = { rough: 2, width: 256 };
/** Pixels of height between where one view goes and where the other comes, so that a hop changes nothing. */
const CHANGE = 300;

interface CourseProps {
  name: string;
  place: PlaceName;
  children?: PrefabChild;
}

/** Around a course that runs to the right as far as `end`, in front of a `horizon` that passes slowly. */
export const SidewaysCourse = ({
  end,
  horizon,
  children,
  ...level
}: CourseProps & { end: number; horizon: string }) => (
  <Level {...level} open>
    <node name="horizon" zIndex={-99}>
      <ScreenFixed />
      <FillsFrame />
      <node>
        <Parallax />
        {[0, 1].map((i) => (
          <Picture path={horizon} x={i * PICTURE_WIDTH} />
        ))}
      </node>
    </node>
    <Walls end={end} />
    {children}
  </Level>
);

/** Above its picture it goes on unseen, so that nobody leaves the course at the top. */
const Cliff = ({ side, top, picture }: { side: 1 | -1; top: number; picture: string }) => (
  <node name="cliff" x={side * WALL} y={BOTTOM} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider width={200} height={2 * top} offsetX={side * 100} offsetY={top} friction={0} />
    <node
      x={-side * CLIFF.rough}
      scaleX={side}
      width={CLIFF.width}
      height={top - BOTTOM - 20}
      anchorX={0}
      anchorY={0}
    >
      <Sprite path={picture} type="tiled" />
    </node>
  </node>
);

const View = ({ picture, children }: { picture: string; children?: PrefabChild }) => (
  <node name="view" zIndex={-89}>
    <ScreenFixed />
    <FillsFrame />
    <Sprite path={picture} />
    {children}
  </node>
);

interface UpwardProps extends CourseProps {
  /** y of the summit. */
  top: number;
  /** Pictures: of the walls, of what hangs below the summit, and of what is seen from high up. */
  cliff: string;
  keel: string;
  heights: string;
  /** y of the camera at which that view begins to show. */
  heightsFrom?: number;
  /** What is seen until then, in place of the backdrop of its `place`. */
  depths?: string;
  /** Comes last, in front of the walls. */
  hero: PrefabChild;
}

/** Around a course that leads up between two cliffs: its floor, its changing sky and the teleporter. */
export const UpwardCourse = ({
  top,
  cliff,
  keel,
  heights,
  heightsFrom = 1400,
  depths,
  hero,
  children,
  ...level
}: UpwardProps) => (
  <Level {...level} open pits={false}>
    {!!depths && <View picture={depths} />}
    <View picture={heights}>
      <Altitude from={heightsFrom} to={heightsFrom + CHANGE} />
    </View>
    <Ground name="floor" />
    {children}
    <Cliff side={-1} top={top} picture={cliff} />
    <Cliff side={1} top={top} picture={cliff} />
    <Ledge name="cliffTop" from={-FAR} to={-WALL + CLIFF.rough} y={top} />
    <Ledge name="summit" from={300} to={FAR} y={top} keel={keel} />
    <Teleporter />
    {hero}
  </Level>
);
