import { color, Sprite } from '@/engine';
import { Deadly } from '@/level/kit/ground/Trigger';
import { Picture } from '@/level/kit/things/Picture';
import { DEPTH, GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';

/** The lava reaches so far to both sides of the middle. */
export const LAVA = 190;

/** Goes before the ground, in whose gap it glows. */
export const Lava = () => (
  <>
    <node name="lava" y={GROUND_Y - 26} width={420} height={120} anchorY={1}>
      <Sprite path="2d/game/ground/lava128" type="tiled" />
      <node y={-118} width={420} height={DEPTH} anchorY={1} color={color('#d9482f')}>
        <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
      </node>
    </node>
    <Deadly harm="burn" y={GROUND_Y - 90} width={2 * LAVA} height={60} />
  </>
);

/** The big hand without a heart and, unseen at first, with one. `y` is that of its wrist. */
export const HandLooks = ({ y = 0 }) => (
  <>
    <Picture name="CC_nodeHandTired" y={y} anchorY={0} path="2d/game/hand/handTired" />
    <Picture name="CC_nodeHandGlad" y={y} anchorY={0} path="2d/game/hand/hand" opacity={0} />
  </>
);

export const HeartLook = () => (
  <Picture path="2d/game/hand/heart">
    <Lively breathe={0.08} bob={6} period={1} />
  </Picture>
);
