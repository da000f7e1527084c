import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { AnswersTry, Board, CardView, Figure, Ground, Plant, Retort, Speech } from '@/level/kit';
import { Exchange, Hint, HiveTree, LineStage, MeetsStrokes, Walker } from '@/stages/line/kit';

const GLADE = -230;
const DECK = { y: 30, half: 135 };
/** Its chains leave no room for a hood between them and him. */
const SEAT = { y: -120, half: 65, chains: 40 };

/** From a board up to the one above, or to beyond the tallest screen. No stroke gets past it. */
const Chain = ({ x, y, height = 480 }: { x: number; y: number; height?: number }) => (
  <node name="chain" x={x} y={y - 6} width={14} height={height} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider />
    <MeetsStrokes />
    <Sprite path="2d/game/common/chain" type="tiled" />
    <AnswersTry />
    <Retort line={['这是铁链，画不穿的~', '比秋千还结实！']} by={ref('CC_nodeRole1')} />
  </node>
);

export const map3054 = (
  <LineStage name="map3054" title="小心蜜蜂！" place="forest">
    <Ground name="CC_nodeGroud" y={GLADE} />
    <Plant kind="mushroom" x={-250} y={GLADE} />
    <Plant kind="tulip" x={250} y={GLADE} />
    {[-1, 1].flatMap((side) => [
      <Chain x={side * (DECK.half - 8)} y={DECK.y} />,
      <Chain x={side * SEAT.chains} y={SEAT.y} height={DECK.y - SEAT.y - 14} />,
    ])}
    <Board name="CC_nodeGroud1" x={0} y={DECK.y} width={2 * DECK.half} />
    <Board x={0} y={SEAT.y} width={2 * SEAT.half} />
    <Figure name="CC_nodeRole1" who="girl" x={50} y={DECK.y} facesLeft>
      {/* Above her there is no room, and below her he sits. */}
      <Speech offset={{ x: 46, y: 44 }} cornered />
      <Retort line={['别推，秋千会晃！', '楼上风景真好~']} />
    </Figure>
    <Walker x={0} y={SEAT.y}>
      {/* Beside the chains, which leaves her in sight. */}
      <Speech offset={{ x: -40, y: 40 }} side="right" cornered />
      <AnswersTry />
      <Retort line={['别挠，我坐着呢！', '我够不着地……']} />
    </Walker>
    <HiveTree x={-350} ground={GLADE} side="right" angles={[-70, -50]} bees={5} />
    <HiveTree x={350} ground={GLADE} side="left" second angles={[230, 250]} bees={5} />
    <Exchange
      bLater
      after={1.5}
      words={[
        ['CC_nodeRole1', '怎么都冲着他去呀？'],
        '大概我比较甜？',
        ['CC_nodeRole1', '我也很甜的呀！'],
      ]}
    />
    {/* Both storeys. */}
    <CardView above={150} width={800} />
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
