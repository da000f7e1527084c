import { Sprite } from '@/engine';
import { Cloud, ExitDoor, GROUND_Y, Ground, Hero, Level, Plant, Sign, Trigger } from '@/level/kit';

/** One screen up. */
const UP = 576;
const LIFT_X = 250;

export const map021 = (
  <Level name="map021" cat={false} title="门在上面">
    <node name="sky" zIndex={-95}>
      <node>
        <Sprite path="2d/game/bg/meadow" />
      </node>
      <node y={767}>
        <Sprite path="2d/game/bg/high" />
      </node>
    </node>
    <Ground />
    <Plant kind="sunflower" x={-430} />
    <node name="CC_nodeLift" x={LIFT_X} y={GROUND_Y - 7} anchorY={0}>
      <Sprite path="2d/map021/elevator" />
    </node>
    <Trigger x={LIFT_X} y={GROUND_Y + 60} width={40} height={100} />
    <Sign x={385} text="维修中" />
    <node name="CC_nodeNet" y={UP - 262} opacity={120} active={false}>
      {[-460, -230, 0, 230, 460].map((x) => (
        <Cloud x={x} width={300} />
      ))}
    </node>
    <Cloud x={310} y={UP - 60} width={280} />
    <ExitDoor x={310} y={UP - 60} />
    <Hero x={-250} bJumpOne={false} />
  </Level>
);
