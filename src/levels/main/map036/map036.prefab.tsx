import { ref } from '@/engine';
import { AnswersTry, Hero, Level, Picture, Plant, Retort, Title } from '@/level/kit';
import { BalloonPot, DanglingKey, PIT_FLOOR, SpikePit } from '@/sets/danglingKey';

const PIT = { from: -70, to: 100 };
const COIN_X = 72;
const CHEST_X = 50;
/** Pixels of it that the balloon has left for the win. */
const STRING = 40;

/** Between the spikes a coin looks out of the earth. What it lies on is fetched when he has left. */
const Riches = () => (
  <>
    <node name="CC_nodeChest" x={CHEST_X} y={PIT_FLOOR} height={66} anchorY={0} active={false}>
      <Picture name="shut" path="2d/game/common/chest" anchorY={0} />
      <Picture name="open" path="2d/game/common/chestOpen" anchorY={0} active={false} />
    </node>
    <node name="CC_nodeCoin" x={COIN_X} y={PIT_FLOOR + 18} width={56} height={56}>
      <Picture path="2d/game/common/coin" angle={-20} scale={0.7} />
      <AnswersTry />
      <Retort line={['要钱还是要命？', '底下该不会\n还有吧……']} by={ref('CC_nodeRole')} />
    </node>
    {/* Its origin is the end of the string. */}
    <node name="CC_nodeLift" active={false}>
      <Picture path="2d/game/common/string" anchorY={0} width={4} height={STRING} />
      <Picture path="2d/game/common/balloonYellow" y={STRING + 36} />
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
