import { BoxCollider, Component, type Node, RigidBody, ref, ScreenFixed } from '@/engine';
import { NodeGroup } from '@/framework';
import { AnswersTry, GROUND_Y, Picture } from '@/level/kit';

const WAGONS = [-640, 0, 640, 1280];
const WAGON = 640;
const STRIP = 1280;
/** px/s of the land and of the track, and degrees a second of the wheels. */
const SPEED = { land: 100, track: 240, wheels: -480 };

/** The train runs until this is switched off. */
export class Ride extends Component {
  land: Node = null!;
  track: Node = null!;
  wheels: Node = null!;

  override update(dt: number): void {
    this.land.x = (this.land.x - SPEED.land * dt) % STRIP;
    this.track.x = (this.track.x - SPEED.track * dt) % STRIP;
    for (const wheel of this.wheels.children) wheel.angle += SPEED.wheels * dt;
  }
}

const Strip = ({
  name,
  path,
  y,
  anchorY,
}: {
  name: string;
  path: string;
  y: number;
  anchorY: number;
}) => (
  <node>
    <ScreenFixed />
    <node name={name} y={y}>
      {[-1, 0, 1, 2].map((i) => (
        <Picture path={path} x={i * STRIP} anchorY={anchorY} />
      ))}
    </node>
  </node>
);

/** The enemy's goods train: its deck is the ground. */
export const Train = () => (
  <node name="CC_nodeTrain" zIndex={-50}>
    <Ride land={ref('land')} track={ref('track')} wheels={ref('wheels')} />
    <Strip name="land" path="2d/map109/land" y={GROUND_Y - 100} anchorY={0} />
    <Strip name="track" path="2d/map109/track" y={GROUND_Y - 90} anchorY={1} />
    <node name="wheels" y={GROUND_Y - 62}>
      {WAGONS.flatMap((x) =>
        [-240, -170, 170, 240].map((axle) => (
          <Picture path="2d/map109/wheel" x={x + axle}>
            <AnswersTry />
          </Picture>
        )),
      )}
    </node>
    {WAGONS.map((x) => (
      <Picture path="2d/map109/wagon" x={x} y={GROUND_Y + 2} anchorY={1} />
    ))}
    <node
      name="CC_nodeGroud"
      x={WAGON / 2}
      y={GROUND_Y}
      width={WAGONS.length * WAGON}
      height={200}
      anchorY={1}
      group={NodeGroup.platform}
    >
      <RigidBody type="static" />
      <BoxCollider friction={0.6} />
    </node>
  </node>
);
