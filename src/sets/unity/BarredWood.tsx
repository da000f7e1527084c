import { BoxCollider, RigidBody, Skeleton, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { FADED } from '@/level/kit/doors/EntryDoor';
import { ExitDoor } from '@/level/kit/doors/ExitDoor';
import { Ground } from '@/level/kit/ground/Ground';
import { Title } from '@/level/kit/speech/Title';
import { Plant } from '@/level/kit/things/Plant';
import { GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { WithinReach } from '@/level/touch/WithinReach';

const Monster = () => (
  <node
    name="CC_nodeMonster"
    x={130}
    y={GROUND_Y}
    width={144}
    height={156}
    anchorY={0}
    group={NodeGroup.platform}
  >
    <node y={-4} anchorY={0}>
      <Sprite path="2d/game/unity/monster" />
      <Lively breathe={0.025} />
    </node>
    <RigidBody type="static" />
    <BoxCollider width={110} height={900} offsetY={450} friction={0} />
    <AnswersTry />
    <GameBodyMsg msgId={GameMsgIds.map1} />
  </node>
);

/** A door out of which help may come, and before the exit a monster who sends `map1` when the hero runs into it. */
export const BarredWood = () => (
  <>
    <Title text="就是力量" x={60} />
    <Ground />
    <Plant kind="tree" x={-110} />
    <Plant kind="little05" x={250} />
    <ExitDoor x={340} />
    <node name="CC_nodeMenBegin" x={-400} y={GROUND_Y} width={104} height={138} anchorY={0}>
      <node name="CC_nodeMenSpineBegin" color={FADED} width={104} height={138} anchorY={0}>
        <Skeleton path="skeleton/men" animation="idle" />
      </node>
    </node>
    <Monster />
  </>
);

/** The one word that isn't fixed to the title. */
export const LooseWord = () => (
  <Title name="CC_nodeLabel" text="团结" x={-125}>
    <WithinReach />
  </Title>
);
