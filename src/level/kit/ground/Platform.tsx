/*
 * Builds a static body anchored at its top edge, so `y` is the height of the surface that is
 * walked on and the 44 pixels of slab hang below it. Children share that origin and come after the
 * soil.
 */
import { BoxCollider, type PrefabChild, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { PlaceName } from '../place/places';
import { Soil } from './Soil';

export interface PlatformProps {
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
    <AnswersTry />
    {children}
  </node>
);
