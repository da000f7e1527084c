import {
  type Action,
  backIn,
  backOut,
  call,
  hide,
  type Node,
  type NodeProps,
  on,
  Sprite,
  scaleTo,
  seq,
  show,
} from '@/engine';
import { edges } from '@/shell/kit/pieces';

/** Pixels from the middle of the tail up to the bubble's lower edge. */
const TAIL_HANGS = 8;

interface BubblePanelProps extends NodeProps {
  width: number;
  height: number;
  /** x of the tail, which leans away from the middle. */
  tail?: number;
}

/** A speech bubble around its children: wares, an order, a wish. */
export const BubblePanel = ({ tail = 0, children, ...at }: BubblePanelProps) => (
  <node {...at}>
    <Sprite path="2d/ui/common/bubble" type="sliced" insets={edges(28)} />
    <node x={tail} y={-at.height / 2 - TAIL_HANGS} scaleX={tail > 0 ? -1 : 1}>
      <Sprite path="2d/ui/common/bubbleTail" />
    </node>
    {children}
  </node>
);

const stop = (node: Node) => call(() => node.stopAllActions());

/** It grows out of nothing, in 0.3 s. */
export const popOpen = (node: Node): Action =>
  seq(
    stop(node),
    call(() => node.setScale(0)),
    on(node, show(), scaleTo(0.3, 1).ease(backOut)),
  );

export const popShut = (node: Node): Action =>
  seq(stop(node), on(node, scaleTo(0.3, 0).ease(backIn), hide()));
