import { BoxCollider, type PrefabChild, RigidBody, ref, Skeleton, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  AnswersTry,
  CameraFollow,
  CardView,
  ExitDoor,
  Figure,
  FromAbove,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Plant,
  Retort,
  Sea,
  Shark,
  Title,
  Trigger,
} from '@/level/kit';
import { HookButton, Rod } from '@/sets/fishing';
import { AFLOAT, CLIFF, SURFACE } from './layout';
import { TightropeShark } from './map120.aside';

const SHORE = { x: 235, y: -70 };
/** Hardly above the tip of the rod, so that the line is an easy walk. */
const PEG = { x: 225, y: 146 };

interface FlotsamProps {
  name: string;
  x: number;
  /** To a finger. */
  words: string;
  children: PrefabChild;
}

const Flotsam = ({ words, children, ...node }: FlotsamProps) => (
  <node {...node} y={AFLOAT} width={76} height={68}>
    <AnswersTry />
    <Retort line={words} />
    <node>
      <Lively bob={4} sway={4} period={4.8} />
      {children}
    </node>
  </node>
);

export const map120 = (
  <Level name="map120" place="sea" entry={false} cat={false}>
    <Title text="鲨口脱险2" x={-10} y={66} />
    <Sea y={SURFACE} safe>
      <node name="CC_nodeTempRoot" y={-SURFACE}>
        <Flotsam name="CC_nodeBaoXiang" x={-110} words={'我是宝箱，\n又不是宝船！'}>
          <node name="CC_nodeBaoXiangSpine" y={-26}>
            <Skeleton path="skeleton/chest" animation="idle" />
          </node>
        </Flotsam>
        <Flotsam name="CC_nodeBox" x={150} words={'空的！\n骗你是箱子'}>
          <Sprite path="2d/game/common/crate" />
        </Flotsam>
        <node name="CC_nodeShark" x={20} y={SURFACE}>
          <Shark>
            <Retort line={'手伸近点~\n再近点~'} />
          </Shark>
        </node>
        <Picture
          name="acrobat"
          path="2d/map120/acrobat"
          anchorY={0}
          scaleX={-0.72}
          scaleY={0.72}
          active={false}
        />
      </node>
    </Sea>
    <Trigger name="water" y={SURFACE - 80} width={1200} height={120} count={1} />
    <Picture path="2d/map120/post" x={PEG.x + 46} y={168} anchorY={1}>
      <AnswersTry />
    </Picture>
    {/* The post's little shelf. */}
    <node x={PEG.x + 48} y={62} width={98} height={13} anchorY={1} group={NodeGroup.platform}>
      <RigidBody type="static" />
      <BoxCollider friction={0.6} />
      <FromAbove />
    </node>
    <Ground to={-255} y={CLIFF} depth={520} />
    <Ground from={SHORE.x} y={SHORE.y} />
    <Plant kind="palm" x={-505} y={CLIFF} scale={0.9} retort={'椰子没了，\n鲨鱼点了外卖'} />
    <ExitDoor x={440} y={SHORE.y}>
      <Retort line={'门没锁，\n就是没人过得来'} />
      <node name="CC_nodeDoorEndArea" width={90} height={120} anchorY={0} />
    </ExitDoor>
    <node name="CC_nodeDing" {...PEG} width={76} height={70}>
      <Picture path="2d/map120/peg" x={8} />
      <node name="CC_nodeDingArea" width={90} height={110} />
    </node>
    {/* Before the ring: who wants the key mustn't lose that. */}
    <node name="CC_nodeKey" x={PEG.x + 24} y={PEG.y - 36} width={60} height={52} angle={-70}>
      <Picture path="2d/game/common/key" />
    </node>
    <node name="CC_nodeGanArea" x={-315} y={CLIFF} width={30} height={50} anchorY={0} />
    <Rod x={-335} y={CLIFF + 4} />
    <node name="CC_nodeMonster" width={70} height={80} active={false}>
      <node name="CC_nodeMonsterSprite">
        <Figure who="monster" y={-40} animation="jump02" facesLeft />
      </node>
    </node>
    {/* From where the card of the win sees rod, line and door. */}
    <node name="overlook" x={82} />
    <CardView at={ref('overlook')} above={80} width={860} />
    {/* Who jumps on the line stays in the picture. */}
    <node name="CC_nodeLookUp">
      <CameraFollow axis="y" offset={-176} />
    </node>
    <HookButton />
    <Hero x={-450} y={CLIFF} />
    <TightropeShark />
  </Level>
);
