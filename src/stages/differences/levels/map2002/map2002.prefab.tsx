import { BoxCollider, RigidBody, ref } from '@/engine';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, Figure, FlipBook, LastWord, Retort } from '@/level/kit';
import { Bounds, type Copy, Onlooker, Pic, TwoPictures } from '@/stages/differences/kit';
import { FLOOR } from './boxes';
import { LightsOut } from './map2002.aside';

const STARS = [
  [-60, 196],
  [10, 120],
  [204, 186],
  [-214, 84],
];
const CAN = { x: 92, y: -128 };

const Sky = ({ n }: { n: Copy }) => (
  <>
    <Pic path="2d/map2002/sky" />
    <Pic name={`CC_nodeMoon${n}`} path="2d/map2002/moon" x={-160} y={164} says="别摇，我值夜班呢" />
    <node name={`CC_nodeStartArr${n}`}>
      {STARS.map(([x, y]) => (
        <Pic path="2d/map2002/star1" x={x} y={y} width={70} height={70} scale={0.5} />
      ))}
    </node>
    <Pic
      name={`CC_nodeYun${n}`}
      path="2d/map2002/cloud"
      x={-60}
      y={146}
      says={'想遮月亮？\n得等风来'}
    />
    <node x={104} y={170} scale={1.6}>
      <node name={`CC_nodeStar${n}`} width={104} height={104} scale={0.5}>
        <Pic path={`2d/map2002/star${n}`} />
      </node>
    </node>
    <Pic
      name={`CC_nodeSan${n}`}
      path="2d/map2002/glider"
      x={-40}
      y={250}
      anchorY={0.85}
      says="借过，我只是飘过"
    />
  </>
);

const Plant = ({ n }: { n: Copy }) => (
  <node name={`CC_nodeProp${n}`} x={-24} y={-122} width={76} height={140}>
    {[0, 1, 2].map((stage) => (
      <Pic path={`2d/map2002/plant${stage}`} y={-70} stands active={stage === 0} />
    ))}
    <Pic path={`2d/map2002/flower${n}`} y={-70} stands active={false}>
      <Pic name="husk" path="2d/map2002/husk" y={84} />
    </Pic>
  </node>
);

/** Box and prop hang from their upper edge. */
const Box = ({ n }: { n: Copy }) => (
  <>
    <Pic name={`CC_nodeBoxProp${n}`} path={`2d/map2002/prop${n}`} anchorY={1} active={false} />
    <Pic name={`CC_nodeBox${n}`} path="2d/map2002/box" x={176} y={FLOOR + 64} anchorY={1}>
      <RigidBody gravityScale={2} fixedRotation allowSleep={false} />
      <BoxCollider width={64} height={64} offsetY={-32} />
      <GameBodyMsg3 msgId={GameMsgIds.map3} />
      <AnswersTry />
      <Retort line="好沉！我还没热身" by={ref(`CC_nodeBoy${n}`)} />
    </Pic>
  </>
);

const scene = (n: Copy) => (
  <>
    <Sky n={n} />
    <Pic path="2d/map2002/yard" />
    <Bounds n={n} ground={`CC_nodeGroud${n}_1`} y={FLOOR} />
    <Pic path="2d/map2002/owl" x={-168} y={18} stands sway={4} says="咕？两边的我一样帅" />
    <Pic
      name={`CC_nodeChuTou${n}`}
      path="2d/map2002/hoe"
      x={36}
      y={-150}
      stands
      says={'别看我，\n我只管挖坑'}
      by={ref(`CC_nodeBoy${n}`)}
    />
    {n === 1 && <LightsOut />}
    {n === 2 && <LastWord line={'同一包种子！\n谁给掉包了？'} by={ref('CC_nodeBoy2')} />}
    <Onlooker n={n} x={-200} y={-216} scale={0.8} says={'月黑风高，\n适合睡觉'} />
    <node name={`CC_nodeBoy${n}`} x={-140} y={-126} width={90} height={100} anchorY={0}>
      <Figure who="customer" skin="normal2" y={0} />
    </node>
    <Plant n={n} />
    <node name={`CC_nodeSha${n}`} x={-26} y={-132} active={false}>
      <FlipBook />
      <Pic path="2d/map2002/spray1" />
      <Pic path="2d/map2002/spray2" />
    </node>
    <node name={`CC_nodeHuPos${n}`} {...CAN} />
    <node name={`CC_nodeHu${n}`} {...CAN} width={76} height={64}>
      <Pic name="shadow" path="2d/ui/common/shadow" y={-28} width={68} height={10} />
      <Pic path="2d/game/common/wateringCan" scaleX={-0.66} scaleY={0.66} />
    </node>
    <Box n={n} />
    <node name={`CC_nodeBianFu${n}`} y={70}>
      <FlipBook />
      <Pic path="2d/map2002/bat1" />
      <Pic path="2d/map2002/bat2" />
    </node>
  </>
);

export const map2002 = <TwoPictures name="map2002" title="月黑风高" finds={3} scene={scene} />;
