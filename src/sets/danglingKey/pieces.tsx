import { BoxCollider, CircleCollider, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds } from '@/level/GameMsgIds';
import { LetHeroPass } from '@/level/hero/LetHeroPass';
import { ExitDoor } from '@/level/kit/doors/ExitDoor';
import { FalseDoor } from '@/level/kit/doors/FalseDoor';
import { Ground } from '@/level/kit/ground/Ground';
import { Pit } from '@/level/kit/ground/Pit';
import { Spikes } from '@/level/kit/ground/Spikes';
import { Retort } from '@/level/kit/speech/Retort';
import { Balloon } from '@/level/kit/things/Balloon';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { PitWalls } from './PitWalls';

export const PIT_FLOOR = GROUND_Y - 95;
/** Width of one picture of spikes. */
const SPIKES = 64;
/** Where a balloon comes to rest that the buttons shall not hide. */
const BELOW_BUTTONS = 172;

/** The ground, with a pit full of spikes in it. */
export const SpikePit = ({ from, to }: { from: number; to: number }) => (
  <>
    <Pit from={from} to={to} />
    <Spikes x={(from + to) / 2} y={PIT_FLOOR} width={SPIKES * Math.ceil((to - from) / SPIKES)} />
    <Ground name="groudPit" from={from - 20} to={to + 20} y={PIT_FLOOR} flush bare />
    <Ground to={from} />
    <Ground name="groud1" from={to} />
    <node name="walls">
      <PitWalls of={ref('CC_nodeKey')} from={from} to={to} />
    </node>
  </>
);

/** A key on a red balloon at `x`, and the exit that it opens. */
export const DanglingKey = ({ x, doorX }: { x: number; doorX: number }) => (
  <>
    <ExitDoor x={doorX} />
    <FalseDoor name="nodeDoorFalse" look="doorLocked" x={doorX}>
      <node name="posEnd" x={26} y={50} />
      <Retort
        line={['够胆就去\n拿钥匙~', '没钥匙？\n那就没门~']}
        how={{ at: { x: -60, y: 12 }, toThe: 'left' }}
      />
    </FalseDoor>
    <node name="CC_nodeKey" x={x} y={165} width={72} height={38}>
      <RigidBody fixedRotation linearDamping={0.5} />
      <CircleCollider radius={26} density={0.08} friction={1} />
      <LetHeroPass />
      <Sprite path="2d/ui/map/b02" />
      <GameBodyMsg msgId={GameMsgIds.map1} count={1} />
      <AnswersTry />
    </node>
    <node name="CC_nodeKey1" width={72} height={38} active={false}>
      <Sprite path="2d/ui/map/b02" />
      <GameKey nodePosEnd={ref('posEnd')} nodeDoorFalse={ref('nodeDoorFalse')} />
    </node>
    <Balloon name="balloon1" x={x} y={245} carries="CC_nodeKey" rope={40} height={275} />
  </>
);

/** A flower pot held by its rim, and on it the yellow `balloon2`, which can be tied to the key. */
export const BalloonPot = ({ x }: { x: number }) => (
  <>
    <node name="pot" x={x} y={GROUND_Y + 60} width={72} height={60} anchorY={1}>
      <RigidBody gravityScale={3} fixedRotation />
      <BoxCollider friction={1} />
      <LetHeroPass />
      <Sprite path="2d/ui/map/b05" />
      <AnswersTry />
    </node>
    <Balloon
      name="balloon2"
      x={x}
      y={40}
      color="Yellow"
      carries="pot"
      catches={['CC_nodeKey']}
      rope={84}
      height={BELOW_BUTTONS}
    />
  </>
);
