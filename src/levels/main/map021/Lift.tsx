import { color, Label, Mask, type PrefabChild, Sprite } from '@/engine';
import { AnswersTry, Figure, GROUND_Y, Picture, StaysInSight } from '@/level/kit';

export const LEAF = { width: 50, height: 136 };

const Leaf = ({ side }: { side: -1 | 1 }) => (
  <node name={side < 0 ? 'leafLeft' : 'leafRight'} x={(side * LEAF.width) / 2} anchorY={0}>
    <Sprite path="2d/map021/elevatorDoor" />
  </node>
);

/** The tempting way up, with three in it. */
export const Lift = ({ x, children }: { x: number; children?: PrefabChild }) => (
  <node name="lift" x={x} y={GROUND_Y - 7} width={124} height={178} anchorY={0}>
    {/* Below 0, so that a finger on the shut doors finds the lift, and not whoever is behind them. */}
    <Picture path="2d/map021/elevator" anchorY={0} zIndex={-2} />
    <node name="floor" y={159} color={color('#ffd451')}>
      <Label text="18" fontSize={22} />
      <StaysInSight />
    </node>
    <node y={6} width={100} height={LEAF.height} anchorY={0} zIndex={-1}>
      <Mask />
      {/* On each other's shoulders, so that they are seen behind whoever stands before the lift. */}
      <Figure who="customer" x={27} y={2} scale={0.8} facesLeft />
      <Figure who="monster" x={-24} y={2} scale={0.8} />
      <Figure name="rider" who="monster" x={4} y={58} scale={0.85} />
      <Leaf side={-1} />
      <Leaf side={1} />
    </node>
    <AnswersTry />
    {children}
  </node>
);
