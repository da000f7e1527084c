import { type PrefabChild, Sprite } from '@/engine';
import { Picture } from '@/level/kit';

/** Pixels of the folding arm: folded, and shot out. It is shown at `ARM.scale`. */
export const ARM = { folded: 56, long: 402, scale: 0.62 };

/*
 * All weapons point right and have their grip at the origin. A sword cuts them into `left`, which he holds, and
 * `down`, which falls off.
 */

export const Blunderbuss = () => (
  <>
    <Picture name="left" path="2d/map091/gunStock" x={12} y={4} />
    <Picture name="down" path="2d/map091/gunBarrel" x={66} y={4} />
  </>
);

export const Sword = () => (
  <>
    <Picture name="left" path="2d/map091/swordHilt" x={16} />
    <Picture name="down" path="2d/map091/swordBlade" x={75} />
  </>
);

export const Mallet = () => (
  <>
    <Picture name="left" path="2d/map091/malletShaft" x={20} />
    <Picture name="down" path="2d/map091/malletHead" x={66} scale={0.8} />
  </>
);

/** Its children sit in the clamp at its end. */
export const FoldingArm = ({ children }: { children?: PrefabChild }) => (
  <>
    <node name="down" x={22} scaleX={ARM.scale}>
      <node name="arm" width={ARM.folded} height={44} anchorX={0}>
        <Sprite path="2d/map091/arm" sizeMode="custom" />
      </node>
      <node name="tip" x={ARM.folded} scaleX={1 / ARM.scale}>
        <Picture path="2d/map091/socket" x={14} />
        {children}
      </node>
    </node>
    <Picture name="left" path="2d/map091/armGrip" x={6} />
  </>
);

export const LongMallet = () => (
  <FoldingArm>
    <node name="mallet" x={20} angle={90}>
      <Mallet />
    </node>
  </FoldingArm>
);
