import { BoxCollider, type PrefabChild, RigidBody, ref, Skeleton } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameDoor } from '@/level/components/GameDoor';
import { GamePushForward } from '@/level/components/GamePushForward';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  CardView,
  Crate,
  FADED,
  FlipBook,
  GROUND_Y,
  Ground,
  Hedge,
  Hero,
  Key,
  LetHeroPass,
  LockedExit,
  Picture,
  Retort,
  ScriptDoor,
  Title,
  WithinReach,
} from '@/level/kit';
import { MirrorLevel } from '@/stages/mirror/kit';
import { SpareKey } from './map544.aside';
import { PIT, Returning, SKY } from './Returning';

const Whirl = ({ x, y, line }: { x: number; y: number; line: string }) => (
  <node x={x} y={y} angle={90} scaleX={0.6} scaleY={1.15}>
    <FlipBook every={0.15} />
    {['portal1', 'portal2'].map((look) => (
      <Picture path={`2d/game/common/${look}`}>
        <AnswersTry />
        <Retort line={line} by={ref('CC_nodeRole')} />
      </Picture>
    ))}
  </node>
);

interface HeavyProps {
  name: string;
  x?: number;
  height: number;
  active?: boolean;
  children: PrefabChild;
}

/** No finger lifts it, but the hero pushes it. */
const Heavy = ({ children, ...node }: HeavyProps) => (
  <node {...node} y={GROUND_Y} width={100} anchorY={0} group={NodeGroup.platform}>
    <RigidBody gravityScale={3} fixedRotation allowSleep={false} />
    <BoxCollider width={84} height={node.height} offsetY={node.height / 2} friction={0.5} />
    <GamePushForward />
    <Returning bStaysHere />
    {children}
  </node>
);

export const map544 = (
  <MirrorLevel name="map544" place="autumn" entry={false}>
    <Title text="钥匙在最安全的地方" x={-265} y={165} fontSize={42} />
    <Whirl x={(PIT.from + PIT.to) / 2} y={-235} line={'这个管吞……'} />
    <Whirl x={SKY.x} y={245} line={'这个管吐……\n吐哪儿呢？'} />
    <ScriptDoor name="CC_nodeDoorBegin" x={-445} color={FADED}>
      <Retort line={'我是来的门，\n不是走的门'} />
    </ScriptDoor>
    <Hedge x={-350} />
    <LockedExit x={445}>
      <Retort line={'钥匙？\n在最安全的地方'} />
    </LockedExit>
    <Heavy name="CC_nodeDoorItem" x={148} height={130}>
      <node name="CC_nodeDoorItemSpine">
        <Skeleton path="skeleton/menBlue" animation="idle" />
        <GameDoor />
      </node>
      <GameBodyMsg3 msgId={GameMsgIds.map3} />
    </Heavy>
    <Ground name="CC_nodeGroud" to={PIT.from} />
    <Ground from={PIT.to} />
    <Picture path="2d/map544/mark" x={SKY.x} y={GROUND_Y - 11}>
      <AnswersTry />
      <Retort line={'谁画的叉？'} by={ref('CC_nodeRole')} />
    </Picture>
    <Picture name="CC_nodeLieFeng" path="2d/map544/crack" y={GROUND_Y} anchorY={1} opacity={0} />
    <Heavy name="CC_nodeBaoXianXiang" height={94} active={false}>
      <Picture path="2d/game/site/safe" y={-1} anchorY={0} />
      <AnswersTry />
      <Retort line={'敲不动，真安全！'} by={ref('CC_nodeRole')} />
    </Heavy>
    {/* It comes by the same way as all that falls into the pit. */}
    <Crate name="CC_nodeBox" x={(PIT.from + PIT.to) / 2} y={60} drag breaksFrom={-20}>
      <LetHeroPass />
      <WithinReach floor={-400} />
      <Returning />
    </Crate>
    <Key active={false} />
    <SpareKey />
    <Hero x={-270} />
    <CardView above={85} />
  </MirrorLevel>
);
