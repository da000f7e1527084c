import { BlockTouches, color, Sprite, Widget } from '@/engine';
import { edges } from '@/shell/kit/pieces';

const INK = color('#2b2340');
/** As dark as the corners of the hole's picture. */
const DARK = 178;

const Block = ({ side }: { side: string }) => (
  <node name={`CC_spriteBlock${side}`} width={32} height={32} color={INK} opacity={DARK}>
    <Sprite path="2d/ui/common/singleColor" />
    <BlockTouches />
    <Widget />
  </node>
);

export const vGuideMask = (
  <node name="vGuideMask">
    <node name="CC_nodeLeftBottom" anchorX={0} anchorY={0}>
      <Widget left={0} bottom={0} />
      <Block side="Left" />
      <Block side="Right" />
      <Block side="Top" />
      <Block side="Bottom" />
      <node name="CC_spriteHole" anchorX={0} anchorY={0} width={96} height={96}>
        <Sprite path="2d/ui/guide/hole" type="sliced" insets={edges(30)} />
        <BlockTouches />
      </node>
    </node>
  </node>
);
