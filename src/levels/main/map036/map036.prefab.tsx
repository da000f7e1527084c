import { ref } from '@/engine';
import { AnswersTry, Hero, Level, Picture, Plant, Retort, Title } from '@/level/kit';
import { BalloonPot, DanglingKey, PIT_FLOOR, SpikePit } from '@/sets/danglingKey';

const PIT = { from: -70, to: 100 };
const COIN_X = 72;

/** Between the spikes a coin looks out of the earth. What it lies on comes up when he has left. */
const Riches = () => (
  <>
    <node name="CC_nodeChest" x={(PIT.from + PIT.to) / 2} y={PIT_FLOOR} active={false}>
      <Picture name="shut" path="2d/game/common/chest" anchorY={0} />
      <Picture name="open" path="2d/game/common/chestOpen" anchorY={0} active={false} />
    </node>
    <node name="coin" x={COIN_X} y={PIT_FLOOR + 18} width={56} height={56}>
      <Picture path="2d/game/common/coin" angle={-20} scale={0.7} />
      <AnswersTry />
      <Retort line={['要钱还是要命？', '底下该不会\n还有吧……']} by={ref('CC_nodeRole')} />
    </node>
  </>
);

export const map036 = (
  <Level name="map036" place="forest">
    <Title text="富贵险中求" x={-250} y={165} />
    <SpikePit {...PIT} />
    <Riches />
    <Plant kind="mushroom" x={-130} />
    <Plant kind="tree" x={230} />
    <DanglingKey x={(PIT.from + PIT.to) / 2} doorX={385} />
    <BalloonPot x={-240} catches={['CC_nodeKey']} />
    <Hero x={-370} />
  </Level>
);
