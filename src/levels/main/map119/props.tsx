import {
  type Action,
  all,
  delay,
  destroySelf,
  easeIn,
  instantiate,
  jumpTo,
  moveBy,
  type Node,
  type PrefabElement,
  rotateBy,
  seq,
} from '@/engine';
import { Tools } from '@/framework';
import { GameClickBalloon } from '@/level/components/GameClickBalloon';
import { dragAndDrop, Figure, FlipBook, Picture, walkTo } from '@/level/kit';

/** From a hat to beyond the edges of the widest screen. */
const AWAY = { x: 950, y: 560 };

interface Trick {
  thing: PrefabElement;
  /** How it makes off, from the hat on that side; what doesn't can be dragged about. */
  leaves?: (prop: Node, side: number) => Action[];
}

const Thing = ({ path }: { path: string }) => (
  <node name="prop" width={64} height={64} anchorY={0}>
    <Picture path={path} anchorY={0} />
  </node>
);

const TRICKS: Trick[] = [
  {
    thing: (
      <node name="bat" y={50}>
        <FlipBook />
        <Picture path="2d/game/effect/bat1" />
        <Picture path="2d/game/effect/bat2" />
      </node>
    ),
    leaves: () => [delay(0.3), jumpTo(0.8, AWAY.x, AWAY.y, -50).ease(easeIn(1.5))],
  },
  { thing: <Thing path="2d/map119/robot" /> },
  {
    thing: <Picture name="ball" path="2d/map119/ball" y={30} />,
    leaves: (_, side) => [delay(0.3), all(moveBy(3, -side * AWAY.x, 0), rotateBy(3, side * 1080))],
  },
  {
    thing: (
      <Picture name="balloon" path="2d/game/common/balloonRed" y={44}>
        <GameClickBalloon />
      </Picture>
    ),
    leaves: () => [delay(0.2), moveBy(3, 0, AWAY.y)],
  },
  {
    thing: <Figure who="blackFigure" y={0} scale={0.7} />,
    leaves: (prop, side) => [delay(0.3), walkTo(prop, side * 500, { gait: 'run', seconds: 2.5 })],
  },
  { thing: <Thing path="2d/game/common/key" /> },
  { thing: <Thing path="2d/map119/toilet" /> },
  { thing: <Thing path="2d/map119/pot" /> },
];

/** Something comes out of a hat, by chance. */
export function makeProp(place: Node, side: number): void {
  const { thing, leaves } = Tools.randomArr(TRICKS)!;
  const prop = place.addChild(instantiate(thing));
  if (leaves) prop.runAction(seq(...leaves(prop, side), destroySelf()));
  else dragAndDrop(prop, { miss: 'fall' });
}
