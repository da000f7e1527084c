import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameDragVertical } from '@/level/components/GameDragVertical';
import { ExitDoor, GROUND_Y, Ground, Hero, Level, Plant, Sea, Title } from '@/level/kit';

/** Higher than the hero jumps. */
const LEDGE_Y = 50;
const GAP = { from: -150, to: 50 };
const LIFT_X = (GAP.from + GAP.to) / 2;

const Lift = () => (
  <>
    <node x={LIFT_X} y={LEDGE_Y + 60} width={20} height={460} anchorY={1}>
      <Sprite
        path="2d/map033/liftRail"
        type="sliced"
        insets={{ left: 0, right: 0, top: 12, bottom: 12 }}
      />
    </node>
    <node
      name="CC_nodeLift"
      x={LIFT_X}
      y={GROUND_Y}
      width={184}
      height={40}
      anchorY={1}
      group={NodeGroup.platform}
    >
      <RigidBody type="static" />
      <BoxCollider friction={0.6} />
      <Sprite path="2d/map033/lift" />
      <GameDragVertical from={-400} to={LEDGE_Y + 12} />
    </node>
  </>
);

export const map033 = (
  <Level name="map033" place="coast">
    <Title text="飞跃还是坠落" x={-190} y={165} />
    <Sea y={-215} />
    <Ground to={GAP.from} />
    <Ground from={GAP.to} y={LEDGE_Y} depth={450} />
    <Plant kind="sunflower" x={-440} />
    <Plant kind="bush" x={-205} scale={0.8} />
    <Plant kind="tree" x={170} y={LEDGE_Y} scale={0.8} />
    <ExitDoor x={350} y={LEDGE_Y} />
    <Lift />
    <Hero x={-370} />
  </Level>
);
