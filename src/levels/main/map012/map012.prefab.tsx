import { RigidBody, RopeJoint, ref, Sprite } from '@/engine';
import { GameClickBalloon } from '@/level/components/GameClickBalloon';
import { GameRope } from '@/level/components/GameRope';
import {
  AnswersTry,
  BESIDE_EXIT,
  ExitDoor,
  Hero,
  LastWord,
  Level,
  Sea,
  Swing,
  Title,
} from '@/level/kit';
import { SwingShore } from '@/sets/seaside';
import { DoorSwings } from './map012.aside';
import { TurnsWithRope } from './TurnsWithRope';

/** At rest the door is too far from the shore for a leap, and near enough when it swings. */
const KNOT = { x: 215, y: 240 };
const ROPE = 222;
/** Where the rope is tied to the door, above its foot and a little below its top. */
const RING_Y = 128;
const UNTIE_SOUND = 114;

/** The bow under the branch. A tap unties it. */
const Knot = () => (
  <node name="knot" {...KNOT} width={64} height={56}>
    <RigidBody type="static" />
    <RopeJoint
      connectedBody={ref('CC_nodeDoorEnd', RigidBody)}
      connectedAnchor={{ x: 0, y: RING_Y }}
      maxLength={ROPE}
    />
    <TurnsWithRope />
    <node name="rope" width={8} height={ROPE} anchorY={1} zIndex={-1}>
      <Sprite path="2d/game/common/rope" type="tiled" />
      <AnswersTry />
    </node>
    <Sprite path="2d/map012/knot" />
    <GameRope ropeNode={ref('rope')} />
    <GameClickBalloon soundId={UNTIE_SOUND} />
  </node>
);

export const map012 = (
  <Level name="map012" entry={-462} place="coast">
    <Title text="荡秋千" x={-110} y={125} />
    <Sea sharks={[-40]} />
    <ExitDoor x={KNOT.x} y={KNOT.y - ROPE - RING_Y} loose>
      <Swing maxSpeed={340} />
    </ExitDoor>
    <SwingShore />
    <Knot />
    <Hero x={-390} />
    <DoorSwings />
    <LastWord
      line={'说好推一百下，\n门还没玩够！'}
      by={ref('CC_nodeDoorEnd')}
      how={BESIDE_EXIT.left}
    />
  </Level>
);
