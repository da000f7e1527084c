import { BoxCollider, type NodeProps, RigidBody, Skeleton, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  Cat,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  LockedExit,
  Picture,
  Placard,
  Plant,
  Title,
  Trigger,
} from '@/level/kit';
import { BackDoor, Hut, SideDoor } from '@/sets/hut';
import { LoopSound } from '@/shell/sound/LoopSound';
import { MirrorLevel } from '@/stages/mirror/kit';
import { Draught } from './Draught';
import { DoorsInVain } from './map537.aside';
import { HOSE, PIPE_Y } from './pipe';

const WIND_SOUND = 193;
const DOOR_X = -400;
/** Where the hose is joined to the fixed pipe. */
const JOINT_X = -30;
/** They fly off when something gets stuck in the pipe's mouth. */
const BURSTS = [
  { name: 'CC_nodeLeftEffectBig', x: 200, y: -10, angle: -120 },
  { name: 'CC_nodeLeftEffectBig2', x: 230, y: -30, angle: -160 },
];

const Gusts = (at: NodeProps) => (
  <node {...at}>
    <Draught />
    {[0, 1, 2].map(() => (
      <Picture path="2d/map537/draught" />
    ))}
  </node>
);

const Suction = () => (
  <node name="CC_nodeXL" y={PIPE_Y} active={false}>
    <LoopSound soundId={WIND_SOUND} />
    <Gusts x={60} />
  </node>
);

const Pipe = () => (
  <>
    <node name="CC_nodeGZ" x={JOINT_X} y={PIPE_Y} width={HOSE.shortest} height={90} anchorX={1}>
      <node name="CC_nodeHose" width={HOSE.shortest} height={56} anchorX={1}>
        <Sprite path="2d/map537/bellows" sizeMode="custom" />
      </node>
      <Picture name="CC_nodeCollar" path="2d/map537/collar" x={-HOSE.shortest} anchorX={0} />
    </node>
    <Picture path="2d/map537/duct" x={JOINT_X - 4} y={PIPE_Y - 8} anchorX={0} />
  </>
);

/** Waits beyond the edge of the screen. He turns around his middle. */
const Thief = () => (
  <node name="CC_nodeMonster" x={760} y={GROUND_Y + 40} width={70} height={80}>
    <RigidBody type="static" />
    <BoxCollider width={56} height={70} sensor />
    <GameBodyMsg msgId={GameMsgIds.map2} />
    <node name="CC_nodeMonsterSpine" y={-40} scaleX={-1}>
      <Skeleton path="skeleton/thief" animation="idle" />
    </node>
  </node>
);

export const map537 = (
  <MirrorLevel name="map537" entry={false} cat={false} place="night">
    <Title name="LabelDesc" text="智擒小偷" y={185} />
    <Ground />
    <Plant kind="little05" x={325} />
    <Cat x={-325} />
    <LockedExit x={420} />
    <BackDoor x={DOOR_X} />
    <Placard text="当心吸入" x={DOOR_X} y={GROUND_Y + 152} angle={-4} />
    {/* Even shut, it draws in air under its leaf. */}
    <Gusts x={DOOR_X + 50} y={GROUND_Y + 18} scale={0.4} />
    <Hut />
    <SideDoor side="Left" />
    <SideDoor side="Right" />
    <Thief />
    <Pipe />
    <Key x={258} y={-88} />
    <Suction />
    {BURSTS.map((burst) => (
      <Picture path="2d/game/effect/speed" {...burst} opacity={0} />
    ))}
    <Trigger
      name="CC_nodeTigger"
      x={DOOR_X}
      y={PIPE_Y}
      width={170}
      height={130}
      msgId={GameMsgIds.map3}
      active={false}
    />
    <Trigger name="onTheRoof" x={-60} y={200} height={380} msgId={GameMsgIds.map1} count={1} />
    <Trigger name="atTheHut" x={-135} y={-90} width={20} height={50} msgId={GameMsgIds.map4} />
    <Hero x={-245} />
    <DoorsInVain />
  </MirrorLevel>
);
