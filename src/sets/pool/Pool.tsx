import { BoxCollider, color, type PrefabChild, RigidBody, ref, Sprite } from '@/engine';
import { GameWaterMaker2 } from '@/level/components/GameWaterMaker2';
import { Ground } from '@/level/kit/ground/Ground';
import { Sea } from '@/level/kit/sea/Sea';
import { Retort } from '@/level/kit/speech/Retort';
import { Picture } from '@/level/kit/things/Picture';
import { BOTTOM, FAR } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { HidingPad } from './HidingPad';

/** Too wide to jump across, and too deep to jump out of while the water is low. */
export const POOL = { from: -300, to: 90, rim: -50, water: -240 };
/** From here on down there is water in sight when the sea has risen, too. */
const DEEP = -420;
const TAP = { x: POOL.from + 14, y: -170 };
/** Pixels by which the pad makes way. */
const ASIDE = 150;

const Drop = () => <Picture path="2d/game/common/drop" width={22} height={30} />;

const Tap = () => (
  <>
    <node name="pipe" x={TAP.x - 20} y={TAP.y} width={FAR} height={32} anchorX={1}>
      <Sprite path="2d/game/pool/pipe" type="tiled" />
    </node>
    <Picture name="CC_nodeSaizi" path="2d/game/pool/cork" x={TAP.x + 28} y={TAP.y - 33} />
    <node name="CC_nodeWaterBegin" {...TAP} width={90} height={90}>
      <Picture path="2d/game/common/tap" scaleX={-1} />
      <GameWaterMaker2 prefabRef={<Drop />} initPos={{ x: 28, y: -24 }} />
    </node>
    <node name="CC_nodeBtnRightP0" {...TAP}>
      <HidingPad aside={ref('CC_nodeBtnRightP')} />
    </node>
    <node name="CC_nodeBtnRightP" x={TAP.x + ASIDE} y={TAP.y} />
  </>
);

/** Water before whatever stands in the `Pool`: put it after that. It rises with the rest. */
export const PoolFront = () => (
  <node
    name="CC_nodePoolFront"
    x={(POOL.from + POOL.to) / 2}
    y={POOL.water}
    width={POOL.to - POOL.from}
    height={POOL.rim - BOTTOM}
    anchorY={1}
    color={color('#2f96d6')}
    opacity={105}
  >
    <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
  </node>
);

/** A nearly empty swimming pool between its banks, with a tap behind the right pad. Nobody sinks in its water. */
export const Pool = ({ children }: { children?: PrefabChild }) => {
  const { from, to, rim, water } = POOL;
  const basin = { x: (from + to) / 2, width: to - from, anchorY: 1 };
  return (
    <>
      <node name="tiles" {...basin} y={rim} height={rim - BOTTOM}>
        <Sprite path="2d/game/pool/tiles" type="tiled" />
        <AnswersTry />
        <Retort line={'这么大浮力，\n沉都沉不下去'} by={ref('CC_nodeRole')} />
      </node>
      {children}
      <node name="deep" {...basin} y={DEEP} height={DEEP - BOTTOM} color={color('#2569a8')}>
        <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
      </node>
      <Sea x={basin.x} y={water} width={basin.width} safe />
      <node name="CC_nodeGroudUp" {...basin} y={water} height={100}>
        <RigidBody type="static" />
        <BoxCollider friction={0.6} />
      </node>
      <Ground name="CC_nodeGround" to={from} y={rim} flush />
      <Ground from={to} y={rim} flush />
      {[from - 10, to + 10].map((x) => (
        <Picture name="wall" path="2d/game/pool/wall" x={x} y={rim + 3} anchorY={1} />
      ))}
      <Tap />
    </>
  );
};
