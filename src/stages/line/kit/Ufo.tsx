import { ref, Skeleton, Sprite } from '@/engine';
import { AnswersTry, Retort } from '@/level/kit';
import { EGG_SIZE, PLAIN_EGG } from './Egg';
import { BESIDE_UFO, UfoFlight } from './UfoFlight';

/** Pixels by which the glass ball hangs below the figure's origin. */
const BALL = 20;
/** From the glass ball to the dome, for a finger. */
const HULL = { width: 150, height: 164, anchorY: 0.34 };

interface UfoProps {
  /** Where the egg hangs when it has arrived. It reaches 125 px above that. */
  x: number;
  y?: number;
  /** It comes and goes without a sound, as that of somebody else does. */
  silent?: boolean;
  /** For somebody else than the hero: the names of the figure, of the picture in its ball and of who is dropped. */
  other?: { name: string; circle: string; passenger: string; picture: string };
}

const HEROS = {
  name: 'CC_nodeFeiDieSpine',
  circle: 'CC_nodeRoleCircle',
  passenger: 'CC_nodeRole',
  picture: PLAIN_EGG,
};

/** Brings an egg in its glass ball, from the nearer side. Its `UfoFlight` has the steps for that. */
export const Ufo = ({ x, y = 130, other, silent = !!other }: UfoProps) => {
  const { name, circle, passenger, picture } = other ?? HEROS;
  return (
    <node name="berth" x={x} y={y + BALL}>
      <node name={name} x={x > 0 ? 800 : -800} {...HULL}>
        <Skeleton path="skeleton/ufo" animation="move" />
        <node name={circle} {...EGG_SIZE}>
          <Sprite path={picture} sizeMode="custom" />
        </node>
        <AnswersTry />
        <Retort line={['滴滴！外星快递，别戳~', '送货上门，不送进门！']} how={BESIDE_UFO} />
        <UfoFlight circle={ref(circle)} passenger={ref(passenger)} bSilent={silent} />
      </node>
    </node>
  );
};
