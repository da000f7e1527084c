import { Sprite } from '@/engine';
import { edges } from '@/shell/kit/pieces';

/** The field in which the parts lie; its list keeps clear of the round corners. */
export const Shelf = (place: { y?: number; width: number; height: number }) => (
  <node {...place}>
    <Sprite path="2d/ui/common/panelInset" type="sliced" insets={edges(24)} />
    <node name="CC_nodeListItem" width={place.width} height={place.height - 12} />
  </node>
);
