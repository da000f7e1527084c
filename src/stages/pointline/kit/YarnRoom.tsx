import { type PrefabChild, Sprite } from '@/engine';
import { Retort } from '@/level/kit/speech';
import { Figure } from '@/level/kit/things/Figure';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { edges } from '@/shell/kit/pieces';

export const PICTURES = '2d/ui/stagePointLine';
/** Of the feet of whoever stands beside the board. */
export const FLOOR_Y = -256;

/** The wall of the room, which reaches past every screen, its floor, and the cat. */
export const Room = () => (
  <>
    <node name="wall" width={2048} height={1280}>
      <Sprite path={`${PICTURES}/wallpaper`} type="tiled" />
    </node>
    <node name="floor" y={FLOOR_Y + 22} width={2048} height={400} anchorY={1}>
      <Sprite path={`${PICTURES}/floor`} type="tiled" />
    </node>
    <node name="cat" x={436} y={80}>
      <Sprite path={`${PICTURES}/catShelf`} />
      <AnswersTry />
      <Retort line="呼……不是我弄的" />
    </node>
  </>
);

/** The board that the yarn is pinned to. */
export const PinBoard = ({ x = 0, y, width, height, children }: BoardProps) => (
  <node x={x} y={y}>
    <node width={width} height={height}>
      <Sprite path={`${PICTURES}/board`} type="sliced" insets={edges(44)} />
    </node>
    {children}
  </node>
);

interface BoardProps {
  x?: number;
  y: number;
  width: number;
  height: number;
  children: PrefabChild;
}

/** The ring round the selected ball. */
export const Halo = () => (
  <node name="CC_nodeHalo" active={false}>
    <node>
      <Sprite path={`${PICTURES}/halo`} />
      <Lively sway={30} period={1.6} />
    </node>
  </node>
);

/** The hero only looks on: he has no body here. */
export const Onlooker = ({ x }: { x: number }) => (
  <Figure name="CC_nodeRole" who="quibbet" x={x} y={FLOOR_Y} />
);
