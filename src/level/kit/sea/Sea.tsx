import { BoxCollider, Mask, type PrefabChild, RigidBody, Sprite } from '@/engine';
import { DEPTH, FAR, GROUND_Y } from '@/level/measures';
import { Retort } from '../speech/Retort';
import { Drowning } from './Drowning';
import { Shark } from './Shark';
import { WAVE_LENGTH, Waves } from './Waves';

/** Pixels by which the picture of the water reaches above its level. */
const CREST = 12;
/** Of a shark that is poked. */
const INVITATIONS = ['下来玩呀~', '水不凉，\n真的！', '我吃素，\n真的！'];

interface SeaProps {
  name?: string;
  x?: number;
  /** Of its surface. */
  y?: number;
  /** Cut to this, for a pond or a tank; otherwise it reaches beyond the screen. */
  width?: number;
  /** x of each shark, counted from the sea's own. */
  sharks?: readonly number[];
  /** Nobody drowns; the level says what the water does. */
  safe?: boolean;
  /** Neither waves nor sharks move. */
  still?: boolean;
  /** What swims in it, behind the near waves. */
  children?: PrefabChild;
}

interface WaterProps {
  name: string;
  picture: string;
  width: number;
  y: number;
  direction: 1 | 0 | -1;
}

const Water = ({ name, picture, width, y, direction }: WaterProps) => (
  <node name={name} y={y} width={width + 2 * WAVE_LENGTH} height={DEPTH} anchorY={1}>
    <Sprite path={`2d/game/ground/${picture}`} type="tiled" />
    {direction !== 0 && <Waves direction={direction} />}
  </node>
);

/** Water with running waves. Put it before the ground, in whose gap it then lies. Who falls in has lost, unless it is `safe`. */
export const Sea = ({
  name = 'CC_nodeWaterRoot',
  x = 0,
  y = GROUND_Y - 40,
  width,
  sharks = [],
  safe,
  still,
  children,
}: SeaProps) => {
  const span = width ?? 2 * FAR;
  return (
    <node name={name} x={x} y={y}>
      <node name="CC_nodeWaveMask" width={span} height={2 * DEPTH}>
        {!!width && <Mask />}
        <Water
          name="farWave"
          picture="waterFar"
          width={span}
          y={CREST + 9}
          direction={still ? 0 : -1}
        />
        <node name="CC_nodeSharks">
          {sharks.map((at, i) => (
            <Shark x={at} facesLeft={i % 2 === 0} still={still}>
              <Retort line={INVITATIONS} />
            </Shark>
          ))}
        </node>
        {children}
        <Water
          name="CC_nodeWave"
          picture="waterNear"
          width={span}
          y={CREST}
          direction={still ? 0 : 1}
        />
      </node>
      {!safe && (
        <node name="depth" width={span} height={60} y={-70}>
          <RigidBody type="static" />
          <BoxCollider sensor />
          <Drowning />
        </node>
      )}
    </node>
  );
};
