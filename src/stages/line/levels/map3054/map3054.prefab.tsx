import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { Board, Figure, Ground, Plant } from '@/level/kit';
import { Hint, HiveTree, LineStage, Walker } from '@/stages/line/kit';

const GLADE = -230;
const DECK = { y: 30, half: 135 };
const SEAT = { y: -120, half: 65 };

/** From above the tallest screen down to the deck. No stroke gets past it. */
const Chain = ({ x }: { x: number }) => (
  <node name="chain" x={x} y={DECK.y - 6} width={14} height={480} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider />
    <Sprite path="2d/game/common/chain" type="tiled" />
  </node>
);

const Cord = ({ x }: { x: number }) => (
  <node x={x} y={SEAT.y - 6} width={4} height={DECK.y - SEAT.y} anchorY={0}>
    <Sprite path="2d/game/common/string" sizeMode="custom" />
  </node>
);

export const map3054 = (
  <LineStage name="map3054" title="小心蜜蜂！" place="forest">
    <Ground name="CC_nodeGroud" y={GLADE} />
    <Plant kind="mushroom" x={-250} y={GLADE} />
    <Plant kind="tulip" x={250} y={GLADE} />
    {[-1, 1].flatMap((side) => [
      <Chain x={side * (DECK.half - 8)} />,
      <Cord x={side * (SEAT.half - 10)} />,
    ])}
    <Board name="CC_nodeGroud1" x={0} y={DECK.y} width={2 * DECK.half} />
    <Board x={0} y={SEAT.y} width={2 * SEAT.half} />
    <Figure name="CC_nodeRole1" who="girl" x={70} y={DECK.y} facesLeft />
    <Walker x={0} y={SEAT.y} />
    <HiveTree x={-350} ground={GLADE} side="right" angles={[-70, -50]} bees={5} />
    <HiveTree x={350} ground={GLADE} side="left" second angles={[230, 250]} bees={5} />
    <Hint
      first={[
        [-DECK.half - 20, DECK.y + 70],
        [-DECK.half - 20, GLADE + 24],
        [DECK.half + 20, GLADE + 24],
        [DECK.half + 20, DECK.y + 70],
      ]}
    />
  </LineStage>
);
