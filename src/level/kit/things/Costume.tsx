import type { PrefabChild } from '@/engine';
import { GROUND_Y } from '@/level/measures';

/** Pixels from a costume's origin up to its hem: worn, it leaves his feet free. */
const HEM = 18;

/** Where a costume hangs on the bone `hang01`: the hop for `wear`. */
export const COSTUME_FIT = { x: 0, y: -10 };

/** Something to wear, around a picture that stands at y 0. */
export const Costume = ({
  name,
  x,
  children,
}: {
  name: string;
  x: number;
  children: PrefabChild;
}) => (
  <node name={name} x={x} y={GROUND_Y - HEM} width={96} height={100} anchorY={-HEM / 100}>
    <node y={HEM}>{children}</node>
  </node>
);
