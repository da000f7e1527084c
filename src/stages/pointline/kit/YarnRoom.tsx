import { type PrefabChild, ref, Sprite } from '@/engine';
import { LastWord, Retort } from '@/level/kit/speech';
import { Figure } from '@/level/kit/things/Figure';
import { Picture } from '@/level/kit/things/Picture';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { edges } from '@/shell/kit/pieces';
import { FACES, YarnCat } from './YarnCat';

export const PICTURES = '2d/ui/stagePointLine';
/** Of the feet of whoever stands beside the board. */
export const FLOOR_Y = -256;

/** The wall of the room, which reaches past every screen, its floor, and the cat, with what she says. */
export const Room = (cat: CatProps) => (
  <>
    <node name="wall" width={2048} height={1280}>
      <Sprite path={`${PICTURES}/wallpaper`} type="tiled" />
    </node>
    <node name="floor" y={FLOOR_Y + 22} width={2048} height={400} anchorY={1}>
      <Sprite path={`${PICTURES}/floor`} type="tiled" />
    </node>
    <Cat {...cat} />
  </>
);

interface CatProps {
  /** Once all is untangled. */
  surprise?: string;
  /** On the card of the win. */
  lastWord?: string;
  onTheWall?: YarnCat['onTheWall'];
}

/** On the card of the win her words hang between her and the board, below the ribbon. */
export const BELOW_CAT = { at: { x: -62, y: 4 }, toThe: 'left', below: true } as const;

/** Her picture is drawn in layers of one size. */
const Cat = ({ lastWord, ...cat }: CatProps) => (
  <node name="cat" x={436} y={80} width={128} height={150}>
    <YarnCat {...cat} />
    <AnswersTry />
    <Retort line={['呼……不是我弄的', '毛线自己会打结', '你有证据吗？']} />
    {!!lastWord && <LastWord line={lastWord} how={BELOW_CAT} />}
    <Picture path={`${PICTURES}/catShelf`} />
    {FACES.map((face) => (
      <Picture name={face} path={`${PICTURES}/cat${face}`} active={face === 'Asleep'} />
    ))}
    <node name="wool" x={-44} y={7} width={44} height={44}>
      <Picture path={`${PICTURES}/yarn_red`} scale={0.4} />
      <AnswersTry />
      <Retort line="喵！那团是我的！" by={ref('cat')} />
    </node>
    <Picture path={`${PICTURES}/catPaws`} />
  </node>
);

/** Who plucks at the board, or strokes across threads, means to cut them. */
export const NoScissors = () => <Retort line={'剪刀？\n猫坐着呢'} by={ref('CC_nodeRole')} />;

/** The board that the yarn is pinned to. */
export const PinBoard = ({ x = 0, y, width, height, children }: BoardProps) => (
  <node name="CC_nodeBoard" x={x} y={y} width={width} height={height}>
    <Sprite path={`${PICTURES}/board`} type="sliced" insets={edges(44)} />
    <AnswersTry />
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
    <Picture path={`${PICTURES}/halo`}>
      <Lively sway={30} period={1.6} />
    </Picture>
  </node>
);

/** The hero only looks on: he has no body here. */
export const Onlooker = ({ x, children }: { x: number; children?: PrefabChild }) => (
  <Figure name="CC_nodeRole" who="quibbet" x={x} y={FLOOR_Y}>
    {children}
  </Figure>
);
