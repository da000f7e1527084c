import { BoxCollider, CircleCollider, RigidBody, ref, Skeleton } from '@/engine';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Figure, FlipBook, LastWord, Retort } from '@/level/kit';
import { Flame } from '@/level/kit/fire';
import {
  Bounds,
  type Copy,
  FoundWord,
  heroName,
  Onlooker,
  Pic,
  TwoPictures,
} from '@/stages/differences/kit';
import { FLOOR } from './Campfires';
import { ASIDE, PlayingWithFire } from './map2004.aside';

const BOY = { x: 62, y: -138 };
const HIVE = { x: 140, y: 92 };
const CLOUD = { x: -104, y: 122 };
/** Where it rains from a cloud, down to the top of the tent. */
const SHOWER = { width: 84, height: 116, anchorY: 1 };
const SWARM = [
  [-26, 12],
  [2, -14],
  [24, 18],
];

const Campfire = ({ n }: { n: Copy }) => (
  <node name={`CC_nodeFireRoot${n}_1`} x={-14} y={FLOOR} width={100} height={70} anchorY={0}>
    <RigidBody gravityScale={2} fixedRotation allowSleep={false} />
    <BoxCollider width={84} height={50} offsetY={25} />
    <GameBodyMsg3 msgId={GameMsgIds.map3} />
    <Flame name="fire" y={10} active={false} />
    <Pic name="muChai" path="2d/game/fire/logs" y={-4} scale={0.86} stands />
    <Pic name="kill" path="2d/map2004/ashes" y={-4} stands opacity={0} />
  </node>
);

/** It hangs from its origin. */
const Hive = ({ n }: { n: Copy }) => (
  <node name={`CC_nodeFW${n}_1`} {...HIVE} width={72} height={84} anchorY={1}>
    <Pic name="intact" path="2d/map2004/hive" anchorY={1} />
    <Pic name="burnt" path="2d/map2004/hiveBurnt" anchorY={1} active={false} />
    <node name="middle" y={-44} />
    <FoundWord line="左边的蜜蜂还醒着……" by={ref(`CC_nodeBoy${n}`)} how={ASIDE} />
  </node>
);

const Bees = ({ n }: { n: Copy }) => (
  <node name={`CC_nodeMF${n}_1`} x={HIVE.x - 30} y={HIVE.y - 70} opacity={0}>
    {SWARM.map(([x, y]) => (
      <node x={x} y={y} scale={0.5}>
        <FlipBook />
        <Pic path="2d/ui/map/h35" />
        <Pic path="2d/ui/map/h36" />
      </node>
    ))}
  </node>
);

const Boy = ({ n }: { n: Copy }) => (
  <node name={`CC_nodeBoy${n}`} {...BOY} width={76} height={88} anchorY={0}>
    <Figure name="well" who="customer" y={0} scale={0.9} facesLeft>
      <Retort line="我来看星星的" by={ref(`CC_nodeBoy${n}`)} />
    </Figure>
    <Figure name="stung" who="customer" animation="vertigo" y={0} facesLeft active={false} />
  </node>
);

/** Only the left cloud rains. */
const Rain = () => (
  <node name="CC_nodeLayer">
    <Pic name="CC_nodeRain" path="2d/game/common/drop" scale={0.6} active={false}>
      <RigidBody />
      <CircleCollider radius={8} sensor />
    </Pic>
  </node>
);

const scene = (n: Copy) => (
  <>
    <Pic path="2d/map2004/valley" />
    <Pic name={`CC_nodeChe${n}`} path="2d/map2004/plane" x={-370} y={10} />
    <Pic path="2d/map2004/camp" />
    <Pic
      path="2d/map2004/tent"
      x={-112}
      y={-150}
      anchorY={0}
      says={'里面只有\n我的臭袜子'}
      by={ref(heroName(n))}
    />
    <Pic path="2d/map2004/backpack" x={-128} y={-179} stands />
    <Pic path="2d/map2004/toadstool" x={92} y={-203} stands />
    <node name={`CC_nodeShower${n}`} x={CLOUD.x} y={CLOUD.y} {...SHOWER} />
    <Bounds n={n} ground={`CC_nodeGroud${n}_1`} y={FLOOR} />
    <node name={`CC_nodePuTao${n}`} x={-200} y={150} width={60} height={64} anchorY={1}>
      <Pic path="2d/map2004/grapes" anchorY={1} />
    </node>
    <Hive n={n} />
    {n === 2 && <LastWord line={'隔壁的，\n蜂窝别乱捅！'} by={ref('CC_nodeBoy2')} how={ASIDE} />}
    <Onlooker n={n} x={-196} y={-186} scale={0.8} says={'别戳，\n我下班了'} />
    <Boy n={n} />
    <node name={`CC_nodeSnake${n}`} x={176} y={-171} width={70} height={70}>
      <Pic path="2d/map2004/snake" />
    </node>
    <Pic
      path="2d/map2004/boulder"
      x={176}
      y={-210}
      stands
      says={'别推我家门！\n嘶~'}
      by={ref(`CC_nodeSnake${n}`)}
    />
    <Campfire n={n} />
    {n === 1 && <Rain />}
    {n === 1 && <PlayingWithFire />}
    <Pic path="2d/map2004/verge" y={-230} stands />
    <Pic name={`CC_nodeYun${n}_1`} path="2d/map2004/cloud" {...CLOUD}>
      <FoundWord line={n === 1 ? '我就爱哭……' : '我可没哭！'} />
    </Pic>
    {n === 2 && <Flame name="CC_nodeFire" scale={0} />}
    <Bees n={n} />
    <node name={`CC_nodeDaJia${n}`} x={BOY.x} y={BOY.y + 42} scale={1.1} active={false}>
      <Skeleton path="skeleton/fight" animation="attack" />
    </node>
  </>
);

export const map2004 = <TwoPictures name="map2004" title="露营需小心" finds={4} scene={scene} />;
