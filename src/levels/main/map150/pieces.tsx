import { BoxCollider, RigidBody, ref } from '@/engine';
import { AnswersTry, Flicker, FlipBook, Lively, Picture, Retort } from '@/level/kit';
import { LoopSound } from '@/shell/sound/LoopSound';
import { Fan } from './Fan';
import { BOAT } from './layout';
import { Voyage } from './Voyage';

const BLOWING_SOUND = 370;

/** Its foot is at the origin. */
export const FanPicture = ({ name = 'picture', x = 0, y = 0, scale = 1 }) => (
  <Picture name={name} path="2d/map150/fan" x={x} y={y} scale={scale} anchorY={0}>
    <Picture name="blades" path="2d/map150/blade" y={62} scale={0.9} />
  </Picture>
);

export const Gust = ({ x, y, scale = 1 }: { x: number; y: number; scale?: number }) => (
  <node x={x} y={y} scale={scale}>
    <FlipBook />
    {[0, 18, 36].map((ahead) => (
      <Picture path="2d/map150/gust" x={ahead} />
    ))}
  </node>
);

export const ElectricFan = () => (
  <node name="CC_nodeFan" width={84} height={104} anchorY={0} active={false}>
    <Fan blade={ref('CC_nodeFanLeaf')} underwater={ref('CC_nodeAfloat')} />
    <FanPicture />
    <Picture name="broken" path="2d/map150/fanBroken" anchorY={0} active={false} />
    <node name="open" active={false}>
      <LoopSound soundId={BLOWING_SOUND} />
      <Picture path="2d/map150/blade" y={62} scale={0.9}>
        <Flicker every={0.1} />
      </Picture>
      <Gust x={75} y={55} scale={0.6} />
    </node>
    <Picture name="smoke" path="2d/game/effect/smoke1" opacity={0} />
  </node>
);

/** As its pictures lie: the foot of the mast is at the origin. */
const SAIL = { width: 110, height: 190, anchorX: 14 / 110, anchorY: 0 };

const Sail = ({ picture, scaleX = 1 }: { picture: string; scaleX?: number }) => (
  <Picture path={`2d/map150/${picture}`} scaleX={scaleX} {...SAIL} />
);

/** Above the sky until it is won. */
export const Ship = () => (
  <node name="CC_nodeShip" x={BOAT.x} y={480} active={false}>
    <Voyage
      sailSlack={ref('CC_nodeSailSlack')}
      sailFull={ref('CC_nodeShipFan')}
      wave={ref('CC_nodeLang')}
      rail={ref('rail')}
    />
    <RigidBody type="kinematic" />
    <BoxCollider width={BOAT.length} height={40} offsetY={BOAT.deck - 20} friction={0.6} />
    <node name="sail" x={40} y={BOAT.deck - 8} {...SAIL}>
      <Lively sway={1.5} />
      <AnswersTry />
      <node name="CC_nodeSailSlack">
        <Sail picture="sailSlack" />
      </node>
      <node name="CC_nodeShipFan" active={false}>
        <FlipBook />
        <Sail picture="sailFull" />
        <Sail picture="sailFull" scaleX={0.93} />
      </node>
    </node>
    <Picture name="hull" path="2d/map150/hull" y={BOAT.deck + 1} anchorY={1} zIndex={1}>
      <Lively sway={1} />
      <AnswersTry />
      <Retort line={'船可重了，\n手指推不动！'} by={ref('CC_nodeRole')} />
    </Picture>
    {/* Nobody falls off its front while it lies at the near bank. */}
    <node name="rail" x={BOAT.length / 2} y={BOAT.deck} width={10} height={400} anchorY={0}>
      <RigidBody type="kinematic" />
      <BoxCollider friction={0} />
    </node>
  </node>
);
