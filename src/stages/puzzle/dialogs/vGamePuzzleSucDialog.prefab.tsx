import { Skeleton, Sprite } from '@/engine';
import { WinCard } from '@/level/dialogs/WinCard';
import { Lively } from '@/level/motion/Lively';

/** Packed, and off to the sea. */
const holiday = (
  <>
    <node x={-60} y={-4} scale={0.58}>
      <Sprite path="2d/game/bg/coast" />
    </node>
    <node y={-72} width={540} height={280} anchorY={1}>
      <Sprite path="2d/game/ground/ground640" />
    </node>
    <node x={-130} y={-76} anchorY={0}>
      <Sprite path="2d/ui/stagePuzzle/packed" />
      <Lively breathe={0.03} period={0.8} />
    </node>
    <node x={20} y={-74} scale={1.3}>
      <Skeleton path="skeleton/quibbet" animation="dance" />
    </node>
    <node x={135} y={-74} scaleX={-1.1} scaleY={1.1}>
      <Skeleton path="skeleton/girl" animation="dance" />
    </node>
  </>
);

export const vGamePuzzleSucDialog = <WinCard name="vGamePuzzleSucDialog" picture={holiday} />;
