/*
 * Puts an inactive exit, a false door with three faces and a trigger at the same place. The false
 * door counts the taps, and the trigger carries map2, which the level's class treats as barging
 * in.
 */
import { ref } from '@/engine';
import { GameClickTimeCount } from '@/level/components/GameClickTimeCount';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  BESIDE_EXIT,
  ExitDoor,
  FalseDoor,
  Ground,
  Hero,
  LastWord,
  Level,
  SpeechBubble,
  Trigger,
} from '@/level/kit';
import { DoorFace, Doorstep } from '@/sets/doorstep';

/**
 * Doorstep, both doors, trigger and bubble share this x, so they stay together when it changes.
 */
const DOOR_X = 250;

export const map004 = (
  <Level name="map004" title="要有礼貌哦~" place="morning">
    <Ground />
    <Doorstep x={DOOR_X} />
    <ExitDoor x={DOOR_X} active={false} />
    <FalseDoor name="CC_nodeDoorKnock" look="doorWood" x={DOOR_X}>
      <DoorFace mood="Asleep" />
      <DoorFace mood="Awake" />
      <DoorFace mood="Cross" />
      <GameClickTimeCount />
    </FalseDoor>
    <Trigger x={DOOR_X} y={-70} width={36} height={110} msgId={GameMsgIds.map2} />
    <SpeechBubble x={DOOR_X} y={24} />
    <Hero x={-300} />
    <LastWord
      line={'这么有礼貌，\n不是推销的吧？'}
      by={ref('CC_nodeDoorEnd')}
      how={BESIDE_EXIT.left}
    />
  </Level>
);
