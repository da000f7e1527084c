/*
 * Sets up a level on flat ground with a honey jar beside the hero and the bees' tree to his right.
 * The hat moves in two layers: the level class blows the outer node from side to side, while the
 * picture inside it bobs and sways on its own, so neither movement overwrites the other.
 */
import { ref } from '@/engine';
import { AnswersTry, CardView, Ground, Lively, Picture, Plant, Prop, Retort } from '@/level/kit';
import { curve, Exchange, FLOOR, Hint, HiveTree, LineStage, Walker } from '@/stages/line/kit';
import { Customer } from './map3049.aside';

/** Wider than it looks: it flies on while the finger taps. */
const HAT = { width: 260, height: 100 };

/**
 * The hat starts at -500, the left end of its run, so its first gust carries it the full 1000
 * pixels to 500. The hint's curve runs from -240 to 0 and so covers both the hero at -130 and the
 * honey at -76.
 */
export const map3049 = (
  <LineStage name="map3049" title="小心蜜蜂！" place="spring">
    <Ground y={FLOOR} />
    <Plant kind="treeBlossom" x={-440} y={FLOOR} scale={1.2} />
    <Plant kind="tulip" x={-320} y={FLOOR} />
    <Plant kind="sunflower" x={90} y={FLOOR} />
    <Plant kind="tulip" x={160} y={FLOOR} />
    <node name="CC_nodeHat" x={-500} y={150}>
      <node name="hat" {...HAT}>
        <Picture path="2d/map3049/hat">
          <Lively bob={16} sway={20} period={1.3} />
        </Picture>
        <AnswersTry />
        <Retort line={['谁有头？借我戴戴~', '蜜蜂的头？太小啦！']} />
      </node>
    </node>
    <Prop picture="2d/game/line/honey" x={-76} y={FLOOR} />
    {/* Where the bees come as a customer after the win. */}
    <node name="CC_nodeCustomer" x={130} y={FLOOR + 60} />
    <Walker x={-130} />
    <HiveTree x={290} ground={FLOOR} side="left" angles={[140, 200]} />
    <Exchange words={['卖蜂蜜啦！新鲜的！', ['CC_nodeBeeMaker', '那不是我们丢的吗？！']]} />
    <Customer />
    {/* With room for a customer. */}
    <CardView at={ref('map3049')} above={-135} width={620} />
    <Hint first={curve([-240, -176], [-216, -85], [-120, -36], [-24, -85], [0, -176])} />
  </LineStage>
);
