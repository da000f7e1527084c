import { BoxCollider, type PrefabChild, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { Lively } from '../motion/Lively';
import type { PlaceName } from '../place/places';
import { FromAbove } from './FromAbove';
import { Soil } from './Soil';

interface PlatformProps {
  name?: string;
  x?: number;
  /** Of its surface. */
  y?: number;
  width?: number;
  active?: boolean;
  children?: PrefabChild;
}

/** A floating piece of ground. */
export const Platform = ({
  name = 'platform',
  width = 160,
  place,
  children,
  ...at
}: PlatformProps & { place?: PlaceName }) => (
  <node name={name} {...at} width={width} height={44} anchorY={1} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <Soil isSlab place={place ?? null} />
    {children}
  </node>
);

/** A wooden board to stand on. */
export const Board = ({ name = 'board', width = 128, children, ...at }: PlatformProps) => (
  <node name={name} {...at} width={width} height={28} anchorY={1} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <Sprite
      path="2d/game/ground/platformWood128"
      type="sliced"
      insets={{ left: 30, right: 30, top: 0, bottom: 0 }}
    />
    {children}
  </node>
);

/** A cloud to stand on; whoever comes from below jumps through it. */
export const Cloud = ({ name = 'cloud', width = 160, children, ...at }: PlatformProps) => (
  <node
    name={name}
    {...at}
    width={width}
    height={(width * 64) / 160}
    anchorY={0.8}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider width={width * 0.55} height={22} offsetY={-11} friction={0.6} />
    <FromAbove />
    <node width={width} height={(width * 64) / 160} y={-width * 0.1}>
      <Sprite path="2d/game/common/cloudPlatform" />
      <Lively breathe={0.025} period={3} />
    </node>
    {children}
  </node>
);
