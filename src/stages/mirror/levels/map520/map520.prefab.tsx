import { BoxCollider, RigidBody, Skeleton } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  BumpBlock,
  CameraFollow,
  Cloud,
  ExitDoor,
  FromAbove,
  Hero,
  Lively,
  Picture,
  Retort,
} from '@/level/kit';
import { BED, DoorlessFarm, FarmFinds } from '@/sets/doorless';
import { MirrorLevel } from '@/stages/mirror/kit';
import { DOOR_Y } from './map520';
import { DoorFlies } from './map520.aside';

const BLOCK = { x: 265, y: 10 };
const DOOR_X = -10;
const SKY = [
  [-380, 380],
  [420, 560],
  [-300, 820],
  [60, 1050],
  [440, 1240],
];

/** Bears whoever comes from above. Its node is at its surface. */
const Tread = ({ width }: { width: number }) => (
  <>
    <RigidBody type="static" />
    <BoxCollider width={width} height={24} offsetY={-12} friction={0.6} />
    <FromAbove />
  </>
);

const Wings = () => (
  <node name="CC_nodeCB" y={60} zIndex={-1}>
    {[-1, 1].map((side) => (
      <node x={side * 44} scaleX={side}>
        <Picture path="2d/map520/wing" anchorX={0} anchorY={0.15}>
          <Lively sway={22} period={0.4} phase={0} />
        </Picture>
      </node>
    ))}
  </node>
);

export const map520 = (
  <MirrorLevel name="map520" cat={false} place="farm" scrolls>
    <CameraFollow axis="y" max={1152} />
    {SKY.map(([x, y], i) => (
      <Picture path={`2d/game/bg/cloud${1 + (i % 3)}`} x={x} y={y} opacity={170} />
    ))}
    <DoorlessFarm />
    <node name="CC_nodeBlossom" x={BED.x} y={5} active={false} group={NodeGroup.platform}>
      <Tread width={100} />
    </node>
    <node name="CC_nodePQ" x={BLOCK.x} y={BLOCK.y + 30} scaleX={0.7} scaleY={2.6} active={false}>
      <Skeleton path="skeleton/geyser" />
    </node>
    <BumpBlock {...BLOCK} looks={4}>
      <Retort line="我不吃手指！" />
    </BumpBlock>
    <Cloud x={DOOR_X + 60} y={DOOR_Y - 30} width={380} />
    <ExitDoor x={DOOR_X}>
      <Wings />
    </ExitDoor>
    <FarmFinds origin={20}>
      <Tread width={76} />
    </FarmFinds>
    <Hero x={-370} />
    <DoorFlies />
  </MirrorLevel>
);
