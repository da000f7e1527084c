import { BoxCollider, color, Label, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Sea } from '@/level/kit/sea/Sea';
import { FAR, GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** A `Sea` that tells the level of whatever falls in, by `GAME_MAP1`. Who shall rise from it goes before it. */
export const River = ({ sharks }: { sharks?: readonly number[] }) => (
  <Sea sharks={sharks}>
    <node name="river" y={-20} width={2 * FAR} height={200} anchorY={1}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <GameBodyMsg3 msgId={GameMsgIds.map1} />
    </node>
  </Sea>
);

/** Tells who lives in the river. */
export const Shrine = ({ x }: { x: number }) => (
  <node name="shrine" x={x} y={GROUND_Y - 4} anchorY={0}>
    <Sprite path="2d/game/river/shrine" />
    <node y={62} color={color('#ffe08a')}>
      <Label text="河神" fontSize={24} />
    </node>
    <AnswersTry />
  </node>
);
