import { Label, Sprite } from '@/engine';
import { edges } from '../kit/pieces';

/** Says that what stands beside it is an advertisement. */
export const AdMark = (place: { x: number; y: number }) => (
  <node {...place} width={64} height={30}>
    <Sprite path="2d/ui/common/plateDark" type="sliced" insets={edges(22)} />
    <node>
      <Label text="广告" fontSize={18} />
    </node>
  </node>
);
