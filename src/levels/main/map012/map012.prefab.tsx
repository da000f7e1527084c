import { RigidBody, RopeJoint, ref, Sprite } from '@/engine';
import { GameClickBalloon } from '@/level/components/GameClickBalloon';
import { GameRope } from '@/level/components/GameRope';
import { ExitDoor, Ground, Hero, Level, Plant, Prop, Sea, Swing, Title } from '@/level/kit';

/** Too far from the door at rest for a leap, near enough when it swings. */
const SHORE_X = -60;
const KNOT = { x: 270, y: 170 };
const ROPE = 147;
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
    <node name="rope" width={8} height={ROPE} anchorY={1} zIndex={-1}>
      <Sprite path="2d/game/common/rope" type="tiled" />
    </node>
    <Sprite path="2d/map012/knot" />
    <GameRope ropeNode={ref('rope')} />
    <GameClickBalloon soundId={UNTIE_SOUND} />
  </node>
);

export const map012 = (
  <Level name="map012" place="coast">
    <Title text="荡秋千" x={-150} y={170} />
    <Sea />
    <Ground to={SHORE_X} />
    <Plant kind="treeBig" x={-400} />
    <Prop picture="2d/ui/map/b21" x={-190} />
    <node x={435} y={178} scaleX={-1.35}>
      <Sprite path="2d/map012/branch" />
    </node>
    <ExitDoor x={KNOT.x} y={KNOT.y - ROPE - RING_Y} loose>
      <Swing />
    </ExitDoor>
    <Knot />
    <Hero x={-300} />
  </Level>
);
