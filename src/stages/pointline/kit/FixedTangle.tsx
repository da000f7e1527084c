import { type PrefabChild, ref, Skeleton, Sprite } from '@/engine';
import { GameDoor } from '@/level/components/GameDoor';
import { Advice } from '@/level/kit/speech';
import { Title } from '@/level/kit/speech/Title';
import { GameLinePoint } from './GameLinePoint';
import { FLOOR_Y, Halo, Onlooker, PICTURES, PinBoard, Room } from './YarnRoom';

const COLORS = ['red', 'yellow', 'green', 'blue', 'purple', 'brown'];
const DOOR_X = 420;

/** The ball `point<n>`, linked to those whose numbers `to` lists. */
export const Ball = ({ n, x, y, to }: { n: number; x: number; y: number; to: number[] }) => (
  <node name={`point${n}`} x={x} y={y} width={96} height={96}>
    <node scale={0.9}>
      <Sprite path={`${PICTURES}/yarn_${COLORS[n % COLORS.length]}`} />
    </node>
    <GameLinePoint
      otherPoints={to.map((other) => ref(`point${other}`))}
      lineParent={ref('CC_nodeLineLayer')}
    />
  </node>
);

interface FixedTangleProps {
  name: string;
  /** How it is played, in the hero's words. */
  advice: string;
  children: PrefabChild;
}

/** The scene of a `FixedTangleLevel`; its children are the balls. */
export const FixedTangle = ({ name, advice, children }: FixedTangleProps) => (
  <node name={name}>
    <Room />
    <Title text="进门就过关了！" y={236} fontSize={44} />
    <PinBoard x={-130} y={-36} width={680} height={450}>
      <node name="CC_nodePoints">{children}</node>
      <node name="CC_nodeLineLayer" />
    </PinBoard>
    <Halo />
    <node name="CC_nodeDoor" x={DOOR_X} y={FLOOR_Y}>
      <Skeleton path="skeleton/men" animation="idle" />
      <GameDoor />
    </node>
    <node name="CC_nodeKnot" x={DOOR_X + 60} y={FLOOR_Y + 10} anchorX={1} anchorY={0}>
      <Sprite path={`${PICTURES}/knot`} />
    </node>
    <Onlooker x={290} />
    <node name="advice">
      <Advice lines={[advice]} by={ref('CC_nodeRole')} />
    </node>
  </node>
);
