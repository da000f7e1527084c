/*
 * Lays out the debug dialog: an oversized sheet that stops touches at the back, a menu holder at
 * the top left, and an info area held by margins on all four sides.
 */
import { BlockTouches, Widget } from '@/engine';
import { Sheet } from '@/shell/debug/Frame';

export const vDebugInfoDialog = (
  <node name="vDebugInfoDialog" width={1024} height={576}>
    <Sheet width={2600} height={1600}>
      <BlockTouches />
    </Sheet>
    <node name="CC_nodeMenu">
      <Widget left={8} top={10} />
    </node>
    <node name="CC_nodeInfo">
      <Widget left={240} right={16} top={16} bottom={16} />
    </node>
  </node>
);
