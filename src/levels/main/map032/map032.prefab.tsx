import { CircleCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { ExitDoor, GROUND_Y, Ground, Hero, Level, Plant, Prop } from '@/level/kit';

const HERO_X = -130;
const RADIUS = 40;
/** Between the hero's middle and that of a pad that touches him. */
const CLOSE = 69;

/** As hard as it looks. */
const Pad = ({ name, x, y }: { name: 'Jump' | 'Left' | 'Right'; x: number; y: number }) => (
  <node name={`CC_node${name}`} x={x} y={y} width={88} height={88} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <CircleCollider radius={RADIUS} friction={0} />
    <node y={-1}>
      <Sprite path={`2d/map032/block${name}`} />
    </node>
  </node>
);

const Socket = () => (
  <node name="socket">
    <Sprite path="2d/map032/socket" />
  </node>
);

export const map032 = (
  <Level name="map032" title="寸步难行" place="morning">
    <Ground to={190} flush />
    <Ground from={190} y={GROUND_Y + 100} depth={380} />
    <Plant kind="bush" x={-430} />
    <Prop picture="2d/ui/map/b21" x={110} />
    <Plant kind="little05" x={260} y={GROUND_Y + 100} />
    <ExitDoor x={390} y={GROUND_Y + 100} />
    <node name="CC_nodeSockets">
      <Socket />
      <Socket />
      <Socket />
    </node>
    <Hero x={HERO_X} />
    <Pad name="Left" x={HERO_X - CLOSE} y={GROUND_Y + RADIUS + 2} />
    <Pad name="Right" x={HERO_X + CLOSE} y={GROUND_Y + RADIUS + 2} />
    <Pad name="Jump" x={HERO_X} y={GROUND_Y + 84 + RADIUS + 6} />
  </Level>
);
