import { CardView, Ground, Hero, Key, LockedExit, Picture, Plant, Title } from '@/level/kit';
import { GiftAndKeys, LuckyWheel } from '@/sets/wheel';
import { MirrorLevel } from '@/stages/mirror/kit';
import { MagnetClings } from './map525.aside';

const WHEEL_X = 110;
/** Where the block hangs at first, with the magnet inside. */
const HIDEOUT = { x: WHEEL_X - 236, y: 38 };

export const map525 = (
  <MirrorLevel name="map525" place="spring">
    <Title text="内含玄机" x={-230} y={165} />
    <Ground name="CC_nodeGroud" />
    <Plant kind="bush" x={-250} />
    <Plant kind="tulip" x={280} />
    <LockedExit x={410} />
    <LuckyWheel x={WHEEL_X}>
      <GiftAndKeys />
    </LuckyWheel>
    <Picture name="CC_nodeGrip" path="2d/map525/grip" active={false} />
    <node name="CC_nodeMagnet" {...HIDEOUT} width={90} height={90} active={false}>
      <Picture path="2d/map525/magnet" />
    </node>
    <Picture
      name="CC_nodeField"
      path="2d/map525/field"
      x={HIDEOUT.x + 76}
      y={HIDEOUT.y}
      opacity={0}
    />
    <node name="CC_nodeItems" />
    <Key active={false} />
    <Hero x={-370} />
    <MagnetClings />
    <CardView above={85} />
  </MirrorLevel>
);
