/*
 * Hangs the hero from a balloon over the sea, between two reefs, with the bees' tree on the shore
 * to the right. The level holds him still until the first stroke, then lets him drop onto what was
 * drawn.
 */
import { ref } from '@/engine';
import { AnswersTry, CardView, Ground, Retort, Sea, Speech } from '@/level/kit';
import { Balloons, Exchange, Hint, HiveTree, LineStage, Reef, Walker } from '@/stages/line/kit';

/**
 * The hero's height while he hangs, 70 above the reefs at -130.
 */
const HANGS = -60;

/**
 * The hint draws the floor first, from -160 to 160, so that it rests on the reefs at -130 and 130.
 * It then goes back over his head and ends just outside its start, which closes the house.
 */
export const map3052 = (
  <LineStage name="map3052" title="小心蜜蜂！" place="coast">
    <Reef x={-130} y={-130} width={50} />
    <Reef x={130} y={-130} width={50} />
    <Sea y={-235} sharks={[0, -330]} />
    <Ground from={300} y={-190} />
    <Balloons x={0} y={HANGS + 84} paints={['Blue']}>
      <Retort
        line={['别戳！就这一个！', '它要是破了，我……\n我不会游泳！']}
        by={ref('CC_nodeRole')}
      />
    </Balloons>
    <Walker x={0} y={HANGS}>
      {/* Beside him: his balloon stays in sight. */}
      <Speech offset={{ x: 72, y: 14 }} cornered />
      <AnswersTry />
      <Retort line={['别挠我！要松手啦！', '先给我画个落脚的~']} />
    </Walker>
    <HiveTree x={350} ground={-190} side="left" angles={[150, 200]} />
    <Exchange words={['手好酸，快抓不住了……']} />
    <Exchange
      bLater
      words={[
        ['shark', '楼下的！有人在家吗？', { at: { x: 44, y: -4 }, toThe: 'right' }],
        '没人！',
      ]}
    />
    {/* Down to the shark at his door. */}
    <CardView at={ref('map3052')} above={-120} width={700} />
    <Hint
      first={[
        [-160, -102],
        [160, -102],
        [70, 64],
        [-70, 64],
        [-166, -96],
      ]}
    />
  </LineStage>
);
