import { type PrefabChild, Sprite } from '@/engine';
import { GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';

/** Where the din comes from. It thumps while the `Lively` of `CC_nodeCone` is enabled; children lie behind it. */
export const Loudspeaker = ({ x, children }: { x: number; children?: PrefabChild }) => (
  <node name="CC_nodeSpeaker" x={x} y={GROUND_Y - 4} width={100} height={150} anchorY={0}>
    {children}
    <node name="CC_nodeCone" anchorY={0}>
      <Sprite path="2d/game/noise/speaker" />
      <Lively breathe={0.045} period={0.4} />
    </node>
  </node>
);
