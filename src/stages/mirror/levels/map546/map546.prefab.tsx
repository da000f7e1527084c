import { BoxCollider, Label, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  CameraFollow,
  CardView,
  ExitDoor,
  FAR,
  GROUND_Y,
  Ground,
  Hero,
  Lively,
  Picture,
  Placard,
  Plant,
  Retort,
  Sign,
  Soil,
  Spikes,
  Title,
  Trigger,
} from '@/level/kit';
import { LiftLabel } from '@/level/kit/hud';
import { Spring } from '@/sets/sky';
import { DEEP_BLUE, edges } from '@/shell/kit/pieces';
import { MirrorLevel } from '@/stages/mirror/kit';
import { Brick } from './Brick';
import { LabelFollows, OldRoad } from './map546.aside';

/** The label hangs above it, and just fits in. */
const SHAFT = { from: -507, to: -357 };
/** Too wide for a jump. */
const CHASM = { from: -90, to: 270 };
const FLOOR = -800;
/** Under the ledge, where nobody lands who has jumped from above. */
const DRY = { from: SHAFT.to - 10, to: -190 };

const Cave = () => (
  <>
    {[-1279, 0, 1279].map((x) => (
      <Picture
        path="2d/map546/cave"
        x={x}
        y={FLOOR - 10}
        scaleX={2}
        scaleY={2.06}
        anchorY={0}
        zIndex={-80}
      />
    ))}
    {/* The camera hangs lower over this floor than over others, and a square screen shows more below it. */}
    <node y={FLOOR - 390} width={2 * FAR} height={200} anchorY={1}>
      <Soil isFlush isBare />
    </node>
    <Ground y={FLOOR} flush />
    <Spikes x={(SHAFT.from + DRY.from) / 2} y={FLOOR} width={DRY.from - SHAFT.from} />
    <Spikes x={(DRY.to + CHASM.to) / 2} y={FLOOR} width={CHASM.to - DRY.to} />
    <Spring x={-240} y={FLOOR} />
  </>
);

const Crack = ({ name, x }: { name: string; x: number }) => (
  <Picture name={name} path="2d/map546/crack" x={x} scaleX={Math.sign(x)} active={false} />
);

const Lift = () => (
  <LiftLabel>
    <Crack name="CC_nodeBad1" x={-40} />
    <Crack name="CC_nodeBad2" x={38} />
    <Placard text="限载两块" y={-46} scale={0.9} angle={-3} />
    <node name="CC_nodeTrigger2" y={-64} width={140} height={100} anchorY={0} />
  </LiftLabel>
);

/** What is left of the label. It is thick enough to lie over spikes. */
const Panel = () => (
  <node name="CC_nodeLvPanel" width={140} height={55} group={NodeGroup.platform} active={false}>
    <RigidBody gravityScale={3} fixedRotation />
    <BoxCollider width={130} height={55} friction={1} density={5} />
    <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
    <node name="CC_labelPanel" color={DEEP_BLUE}>
      <Label text="第 1 关" fontSize={27} />
    </node>
    <Picture name="bad" path="2d/map546/crack" scale={1.15} />
  </node>
);

/** A crate full of bricks, on a rope. */
const BrickBox = () => (
  <node name="CC_nodeBox" x={-190} y={50} width={84} height={140}>
    <node y={30} width={8} height={500} anchorY={0}>
      <Sprite path="2d/game/common/rope" type="tiled" />
    </node>
    <Picture path="2d/map546/brick" x={-12} y={44} angle={18} scale={0.8} />
    <Picture path="2d/map546/brick" x={16} y={42} angle={-24} scale={0.7} />
    <Picture path="2d/game/common/crate">
      <Lively sway={3} />
    </Picture>
  </node>
);

export const map546 = (
  <MirrorLevel name="map546" place="sunset" mirrored={false} pits={false} entry={-250}>
    <CameraFollow axis="y" offset={-180} />
    <Title text="真天无绝人之路2" x={40} y={225} fontSize={46} />
    <Lift />
    <Cave />
    <Ground name="bank" to={SHAFT.from} depth={GROUND_Y - FLOOR + 30} />
    <Ground
      name="pillar"
      from={SHAFT.to}
      to={SHAFT.to + 50}
      y={GROUND_Y - 60}
      depth={460}
      flush
      bare
    />
    <Picture
      path="2d/map546/underside"
      x={SHAFT.to + 48}
      y={GROUND_Y - 98}
      anchorX={0}
      anchorY={1}
    />
    <Ground name="ledge" from={SHAFT.to} to={CHASM.from} depth={100} />
    <Ground name="bank" from={CHASM.to} depth={GROUND_Y - FLOOR + 30} />
    <Sign x={-128} text="下面有路">
      <Retort line={'下面有路，\n也有刺……'} />
    </Sign>
    <Plant kind="bush" x={330} scale={0.6} />
    <ExitDoor x={430} />
    <Trigger name="CC_nodeTrigger" x={CHASM.to + 70} y={GROUND_Y + 100} />
    <node name="CC_nodeShaft" x={(SHAFT.from + SHAFT.to) / 2} />
    <Panel />
    <BrickBox />
    <node name="CC_nodeLayer" />
    <Brick />
    <Hero x={-318} bottomLimit={-768} />
    <OldRoad />
    <LabelFollows />
    <CardView width={700} />
  </MirrorLevel>
);
