import { type PrefabChild, Sprite } from '@/engine';
import { GameClickTimeCount } from '@/level/components/GameClickTimeCount';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ExitDoor,
  FalseDoor,
  Ground,
  Hero,
  Level,
  Lively,
  Plant,
  Prop,
  SpeechBubble,
  Trigger,
} from '@/level/kit';

const DOOR_X = 250;

type Mood = 'Asleep' | 'Awake' | 'Cross';

const Face = ({ mood, children }: { mood: Mood; children?: PrefabChild }) => (
  <node name={`CC_nodeFace${mood}`} y={74} active={mood === 'Asleep'}>
    <Sprite path={`2d/map004/face${mood}`} />
    <Lively breathe={0.04} />
    {children}
  </node>
);

export const map004 = (
  <Level name="map004" title="要有礼貌哦~" place="morning">
    <Ground />
    <Plant kind="tree" x={-90} />
    <Plant kind="tulip" x={160} />
    <Plant kind="tulip" x={340} />
    <Prop picture="2d/map004/doormat" x={DOOR_X} y={-122} />
    <ExitDoor x={DOOR_X} />
    <FalseDoor name="CC_nodeDoorKnock" look="doorWood" x={DOOR_X}>
      <Face mood="Asleep">
        <node x={62} y={72}>
          <Sprite path="2d/game/effect/sleep" />
          <Lively bob={5} sway={4} />
        </node>
      </Face>
      <Face mood="Awake" />
      <Face mood="Cross" />
      <GameClickTimeCount />
    </FalseDoor>
    <Trigger x={DOOR_X} y={-70} width={36} height={110} msgId={GameMsgIds.map2} />
    <SpeechBubble x={DOOR_X} y={24} />
    <Hero x={-300} />
  </Level>
);
