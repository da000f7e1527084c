import { type PrefabChild, ref, Skeleton, Sprite } from '@/engine';
import { GameDoor } from '@/level/components/GameDoor';
import { CardView, Retort, Speech } from '@/level/kit/speech';
import { Title } from '@/level/kit/speech/Title';
import { Picture } from '@/level/kit/things/Picture';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { TIED_UP } from './FixedTangleLevel';
import { GameLinePoint } from './GameLinePoint';
import { FLOOR_Y, Halo, NoScissors, Onlooker, PICTURES, PinBoard, Room } from './YarnRoom';

const COLORS = ['red', 'yellow', 'green', 'blue', 'purple', 'brown'];
const DOOR_X = 420;
/** Where the card of the win shows the whole board, clear of ribbon, buttons and door. */
const ON_THE_WALL = { x: -60, y: -66, scale: 0.6 };
/** From the hero's feet: his words lie towards the door, so that no nail is hidden by them. */
const ABOVE_TUFT = { x: 18, y: 112 };

interface BallProps {
  n: number;
  x: number;
  y: number;
  /** Numbers of the balls that it is linked to. */
  to: number[];
  /** The nail that holds the end of its thread. */
  nail?: string;
}

/** The ball `point<n>`. */
export const Ball = ({ n, x, y, to, nail }: BallProps) => (
  <node name={`point${n}`} x={x} y={y} width={96} height={96}>
    <Picture path={`${PICTURES}/yarn_${COLORS[n % COLORS.length]}`} scale={0.9} />
    <GameLinePoint
      otherPoints={[...to.map((other) => `point${other}`), ...(nail ? [nail] : [])].map((it) =>
        ref(it),
      )}
      lineParent={ref('CC_nodeLineLayer')}
    />
  </node>
);

interface NailProps {
  name: string;
  x: number;
  y: number;
  /** The hero's answer to who pulls at it. */
  says?: string;
}

export const DOOR_NAIL = { name: 'doorNail', x: 322, y: -50, says: '这头拴着门，\n拔不动' };

/** In the rim of the board: a thread that ends here leads out of the tangle, one of them to the door. */
const Nail = ({ name, x, y, says = '钉死了，拔不动' }: NailProps) => (
  <node name={name} x={x} y={y} width={52} height={52}>
    <Picture path={`${PICTURES}/nail`} scale={0.3} />
    <AnswersTry />
    <Retort line={says} by={ref('CC_nodeRole')} />
  </node>
);

interface FixedTangleProps {
  name: string;
  /** What the cat says of the untangled figure. */
  surprise: string;
  /** What she adds on the card of the win. */
  lastWord: string;
  nails?: NailProps[];
  children: PrefabChild;
}

/** The scene of a `FixedTangleLevel`; its children are the balls. */
export const FixedTangle = ({
  name,
  surprise,
  lastWord,
  nails = [],
  children,
}: FixedTangleProps) => (
  <node name={name}>
    <Room surprise={surprise} lastWord={lastWord} onTheWall={ON_THE_WALL} />
    <Title text="进门就过关了！" y={236} fontSize={44} />
    <PinBoard x={-130} y={-36} width={680} height={450}>
      <NoScissors />
      <node name="CC_nodePoints">{children}</node>
      <node name="CC_nodeLineLayer" />
      {nails.map((nail) => (
        <Nail {...nail} />
      ))}
    </PinBoard>
    <Halo />
    <node name="CC_nodeDoor" x={DOOR_X} y={FLOOR_Y}>
      <Skeleton path="skeleton/men" animation="idle" />
      <GameDoor />
    </node>
    <node name="CC_nodeKnot" x={DOOR_X + 60} y={FLOOR_Y + 10} anchorX={1} anchorY={0}>
      <Sprite path={`${PICTURES}/knot`} />
      <AnswersTry />
      <Retort line={TIED_UP} by={ref('CC_nodeRole')} />
    </node>
    <Onlooker x={290}>
      <Speech offset={ABOVE_TUFT} cornered />
    </Onlooker>
    {/* Figure, cat, and below her the open door with the hero. */}
    <CardView at={ref('cat')} above={-133} width={860} />
  </node>
);
