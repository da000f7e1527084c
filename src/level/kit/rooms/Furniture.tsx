import { BoxCollider, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { FromAbove } from '../ground/FromAbove';
import { Prop } from '../things/Prop';
import type { ThingProps } from '../things/ThingProps';

/** What there is, with the width and height of the surface on which things lie and people sit. */
export const FURNITURE = {
  bed: { width: 190, top: 56 },
  nightstand: { width: 60, top: 54 },
  wardrobe: { width: 120, top: 186 },
  sofa: { width: 150, top: 44 },
  table: { width: 140, top: 60 },
  chair: { width: 46, top: 36 },
  bookcase: { width: 104, top: 156 },
  officeChair: { width: 50, top: 38 },
  cabinet: { width: 66, top: 116 },
  shelf: { width: 170, top: 156 },
  counter: { width: 170, top: 66 },
  speaker: { width: 66, top: 100 },
  floorLamp: null,
  housePlant: null,
  cooler: null,
  microphone: null,
} as const;

interface FurnitureProps extends ThingProps {
  kind: keyof typeof FURNITURE;
  /** The hero can jump onto it; he still walks past it. */
  carries?: boolean;
}

/** Stands in a room. */
export const Furniture = ({ name, kind, carries, children, ...at }: FurnitureProps) => {
  const surface = carries ? FURNITURE[kind] : null;
  return (
    <Prop name={name ?? kind} picture={`2d/game/room/${kind}`} {...at}>
      {!!surface && (
        <node
          name="top"
          y={surface.top + 3}
          width={surface.width}
          height={12}
          anchorY={1}
          group={NodeGroup.platform}
        >
          <RigidBody type="static" />
          <BoxCollider friction={0.6} />
          <FromAbove tolerance={14} />
        </node>
      )}
      {children}
    </Prop>
  );
};
