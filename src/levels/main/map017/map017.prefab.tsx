import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  AnswersTry,
  BESIDE_EXIT,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Plant,
  Retort,
  Trigger,
} from '@/level/kit';
import { Campfire, TooHot } from '@/level/kit/fire';
import { CaveWall, DeadEnd, Painted, PIT, PIT_X, Shaft } from '@/sets/shaft';
import { CAVE } from './map017';

/** Where the pit ends and the cave begins. */
const CEILING = CAVE.floor + 350;

/** What a falling hero gets to read. On the other side of the pit it would pass under the buttons. */
const COMFORT = ['别怕', '还没到底', '无聊吗？我也是', '快到了吧'];
const COMFORT_X = [PIT.from - 150, PIT.from - 100];

const Cave = () => (
  <node name="cave" zIndex={-85}>
    <CaveWall top={CAVE.camera + 384} zIndex={-1} />
    <Ground place="cave" y={CAVE.floor} />
    <Plant kind="mushroom" x={-380} y={CAVE.floor} retort={'又掉下来一个~'} />
    <Campfire x={340} y={CAVE.floor}>
      <TooHot />
    </Campfire>
    <ExitDoor x={-300} y={CAVE.floor}>
      <Retort line={['这么深都来了，\n快进来坐坐']} />
    </ExitDoor>
  </node>
);

/** They hang from the ceiling of the cave, to both sides of the shaft. */
const Roots = () => (
  <node name="roots" y={CEILING + 2}>
    {[PIT.from - 1024, PIT.to].map((x) => (
      <node x={x} width={1024} height={56} anchorX={0} anchorY={1}>
        <Sprite path="2d/map017/ceiling" type="tiled" />
      </node>
    ))}
  </node>
);

/** They close the pit flush with the ground. */
const Planks = () => (
  <node
    name="CC_nodePlanks"
    x={PIT_X}
    y={GROUND_Y}
    width={PIT.to - PIT.from}
    height={26}
    anchorY={1}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    {['planks', 'planksCracked', 'planksGiving'].map((look, i) => (
      <Picture name={`spr${i + 1}`} path={`2d/map017/${look}`} y={-11} active={i === 0} />
    ))}
    <AnswersTry />
    <Retort line={['手劲太小，\n按不动', '要是有个重的\n砸上来……']} by={ref('CC_nodeRole')} />
  </node>
);

export const map017 = (
  <Level name="map017" title="天无绝人之路" place="rain">
    <Shaft top={-500} bottom={CEILING} />
    <Cave />
    <Ground to={PIT.from} depth={-120 - CEILING} />
    <Ground from={PIT.to} depth={-120 - CEILING} />
    <Roots />
    {COMFORT.map((text, i) => (
      <Painted text={text} x={COMFORT_X[i % 2]!} y={-400 - 155 * i} />
    ))}
    <Trigger name="cameraFollow" x={PIT_X} y={-200} width={170} height={40} count={1} />
    <DeadEnd />
    <Planks />
    <Hero x={-330} bottomLimit={-1} aniNode={ref('CC_nodeRole')} />
    <LastWord line={'幸好……\n没去减肥！'} by={ref('CC_nodeRole')} how={BESIDE_EXIT.right} />
  </Level>
);
