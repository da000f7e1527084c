import { BlockTouches, color, ref, Skeleton, Sprite } from '@/engine';
import { GameClickTimeCount } from '@/level/components/GameClickTimeCount';
import { GameMsgIds } from '@/level/GameMsgIds';
import { ExitDoor, Figure, Ground, Hero, Prop, Retort, ScriptDoor, Trigger } from '@/level/kit';
import { HudButton } from '@/level/kit/hud';
import { DoorFace, Doorstep } from '@/sets/doorstep';
import { FakePause } from '@/sets/fakePause';
import { MirrorLevel } from '@/stages/mirror/kit';

const DOOR_X = 250;
/** Clear of the pause menu, so that it is seen to ring. */
const BELL_X = 395;

export const map505 = (
  <MirrorLevel name="map505" title="另一种礼貌" place="morning">
    <Ground />
    <Doorstep x={DOOR_X} />
    <Prop name="CC_nodeBell" picture="2d/map505/bell" x={BELL_X}>
      <Retort line={'有铃，可按钮\n不在这儿……'} by={ref('CC_nodeRole')} />
    </Prop>
    <ExitDoor x={DOOR_X} active={false} />
    <ScriptDoor name="CC_nodeDoorKnock" x={DOOR_X}>
      <DoorFace mood="Asleep" />
      <GameClickTimeCount />
    </ScriptDoor>
    <Trigger x={DOOR_X} y={-70} width={36} height={110} msgId={GameMsgIds.map2} />
    <Hero x={-300} />
    {/* Whoever stands on the doormat doesn't hide her. */}
    <node x={DOOR_X}>
      <node name="CC_nodeRoleAngry" opacity={0}>
        <Figure who="neighbour" animation="maren_idle" facesLeft />
      </node>
    </node>
    <HudButton kind="Tip" />
    <HudButton kind="Restart" />
    <HudButton kind="Stop" />
    <FakePause activities={false}>
      <node name="shade" width={4000} height={4000} color={color('#000000')} opacity={130}>
        <Sprite path="2d/ui/common/singleColor" />
        <BlockTouches />
      </node>
    </FakePause>
    <node name="CC_nodeDD" x={BELL_X} y={8} scale={1.8} zIndex={960} active={false}>
      <Skeleton path="skeleton/marks" />
    </node>
  </MirrorLevel>
);
