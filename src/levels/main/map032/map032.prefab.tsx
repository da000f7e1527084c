import { BoxCollider, RigidBody, ref } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  BESIDE_EXIT,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Plant,
  Prop,
  Title,
  WithinReach,
} from '@/level/kit';
import { Squeezed } from './map032.aside';

const HERO_X = -130;
/** Higher than he jumps. */
const LEDGE_Y = GROUND_Y + 180;
const RADIUS = 40;
/** Between the hero's middle and that of a pad that touches him. */
const CLOSE = 69;

/** As hard as it looks. */
const Pad = ({ name, x, y }: { name: 'Jump' | 'Left' | 'Right'; x: number; y: number }) => (
  <node name={`CC_node${name}`} x={x} y={y} width={88} height={88} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider width={2 * RADIUS - 4} height={2 * RADIUS} friction={0} />
    <WithinReach floor={-280} />
    <Picture path={`2d/map032/block${name}`} y={-1} />
  </node>
);

export const map032 = (
  <Level name="map032" place="morning" entry={-330}>
    <Title text="寸步难行" x={-60} />
    <Ground to={190} flush />
    <Ground from={190} y={LEDGE_Y} depth={580} />
    <Plant kind="bush" x={-460} />
    <Prop picture="2d/ui/map/b21" x={110} />
    <Plant kind="little05" x={420} y={LEDGE_Y} />
    <ExitDoor x={262} y={LEDGE_Y} />
    <Hero x={HERO_X} />
    <Squeezed />
    <Pad name="Left" x={HERO_X - CLOSE} y={GROUND_Y + RADIUS + 2} />
    <Pad name="Right" x={HERO_X + CLOSE} y={GROUND_Y + RADIUS + 2} />
    <Pad name="Jump" x={HERO_X} y={GROUND_Y + 84 + RADIUS + 6} />
    <LastWord line={'一身汗……\n挤地铁来的？'} by={ref('CC_nodeDoorEnd')} how={BESIDE_EXIT.left} />
  </Level>
);
