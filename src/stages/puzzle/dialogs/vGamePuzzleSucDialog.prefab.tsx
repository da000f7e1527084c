import { Label, Skeleton } from '@/engine';
import { WinCard } from '@/level/dialogs/WinCard';
import { BubblePanel } from '@/level/kit/speech';
import { Picture } from '@/level/kit/things/Picture';
import { Lively } from '@/level/motion/Lively';
import { INK } from '@/shell/kit/pieces';

/** Packed, and off to the sea. */
const holiday = (
  <>
    <Picture path="2d/game/bg/coast" x={-60} y={-4} scale={0.58} />
    <Picture path="2d/game/ground/ground640" y={-72} width={540} height={280} anchorY={1} />
    <node name="CC_nodeQuibbet" x={20} y={-74} scale={1.3}>
      <Skeleton path="skeleton/quibbet" animation="dance" />
    </node>
    <node name="CC_nodeFlower" x={135} y={-74} scaleX={-1.1} scaleY={1.1}>
      <Skeleton path="skeleton/girl" animation="dance" />
    </node>
    <Picture path="2d/ui/stagePuzzle/packed" x={-130} y={-76} anchorY={0}>
      <Lively breathe={0.03} period={0.8} />
    </Picture>
    <BubblePanel
      name="CC_nodeWarns"
      x={34}
      y={46}
      width={144}
      height={66}
      tail={-46}
      active={false}
    >
      <node y={2} color={INK}>
        <Label text={'箱子里好闷，\n别学我！'} fontSize={20} />
      </node>
    </BubblePanel>
  </>
);

export const vGamePuzzleSucDialog = <WinCard name="vGamePuzzleSucDialog" picture={holiday} />;
