import { Sprite } from '@/engine';
import { AnswersTry, Area, Figure, Lively, Picture, Prop } from '@/level/kit';
import { Furniture } from '@/level/kit/rooms';

/* In each of them he ends up behind the picture of its front. */

export const Trashcan = ({ x }: { x: number }) => (
  <Area name="CC_nodeTrashcan" x={x} width={90}>
    <Picture
      name="CC_nodeTrashUp"
      path="2d/map122/lid"
      anchorY={0}
      x={44}
      y={68}
      anchorX={1}
      angle={-80}
      active={false}
    />
    <node name="CC_nodeTong" y={32} />
    <Prop picture="2d/map122/can" y={0} />
    <Picture name="CC_nodeTrashDown" path="2d/map122/lid" anchorY={0} y={69} />
  </Area>
);

export const Box = ({ x }: { x: number }) => (
  <Area name="CC_nodeBox" x={x} width={90}>
    <Picture name="CC_nodeBoxOpen" path="2d/map122/boxFlaps" anchorY={0} y={67} active={false} />
    <Figure name="CC_nodeBoxRole" who="quibbet" y={34} facesLeft active={false} />
    <Prop picture="2d/map122/box" y={0} />
    <node name="CC_nodeSweat" x={24} y={112} anchorY={1} scaleY={0}>
      <Sprite path="2d/game/effect/sweat" />
    </node>
  </Area>
);

export const Bed = ({ x }: { x: number }) => (
  <Area name="CC_nodeBed" x={x} width={130}>
    <node name="CC_nodeBedRoot" x={22} y={18} />
    <Furniture kind="bed" y={0} />
    <Picture name="CC_nodeSleep" path="2d/map122/quilt" anchorY={0} x={26} y={22} active={false}>
      <Lively sway={0.8} period={0.16} />
    </Picture>
  </Area>
);

export const Pool = ({ x }: { x: number }) => (
  <Area name="CC_nodePool" x={x} width={100}>
    <node name="CC_nodePoolRoot" />
    <Picture path="2d/map122/water" anchorY={0} y={72}>
      <AnswersTry />
      <Lively bob={2} />
    </Picture>
    <Prop picture="2d/map122/pool" y={0} />
  </Area>
);
