import { BoxCollider, type PrefabChild, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { Soil } from '@/level/kit';

/** So thin that two plain jumps, there and back, leave room for a portal above the first ledge. */
const THICKNESS = 30;
/** Pixels of a picture that lie above the surface, and that keep their shape at each end. */
const LOOK = { above: 4, end: 16 };

/** Pixels by which a ledge is drawn beyond its ends: the hero's body is wider than his feet, and would stand on air. */
const LIP = 16;

/** Where a ledge lies; `y` is its surface. Its children stand on its middle. */
export interface Span {
  name?: string;
  from: number;
  to: number;
  y: number;
  children?: PrefabChild;
}

export interface LedgeProps extends Span {
  /** A picture in place of the level's own ground. */
  look?: { picture: string; height: number };
  /** A picture that hangs below the level's own ground. */
  keel?: string;
  /** Without the ground's crust. */
  bare?: boolean;
  /** Of its body, where that goes deeper. */
  thickness?: number;
}

export const CLOUD = { picture: '2d/game/climbing/cloud', height: 56 };

/** Something to stand on. A component among its children says what it does: `Patrol`, `Crumble`, `Blink` … */
export const Ledge = ({
  name = 'ledge',
  from,
  to,
  y,
  look,
  keel,
  bare = false,
  thickness = THICKNESS,
  children,
}: LedgeProps) => {
  const box = { width: to - from, height: thickness, anchorY: 1 };
  const drawn = { ...box, width: box.width + 2 * LIP };
  return (
    <node name={name} x={(from + to) / 2} y={y} {...box} group={NodeGroup.platform}>
      <RigidBody type="static" />
      <BoxCollider friction={0.6} />
      {!!keel && (
        <node y={4 - thickness} width={box.width - 24} height={30} anchorY={1}>
          <Sprite path={keel} sizeMode="custom" />
        </node>
      )}
      {look ? (
        <node name="look" y={LOOK.above} {...drawn} height={look.height}>
          <Sprite
            path={look.picture}
            type="sliced"
            insets={{ left: LOOK.end, right: LOOK.end, top: 0, bottom: 0 }}
          />
        </node>
      ) : (
        <node name="look" {...drawn}>
          <Soil isSlab isBare={bare} />
        </node>
      )}
      {children}
    </node>
  );
};
