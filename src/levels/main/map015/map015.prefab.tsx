import { ref, Sprite } from '@/engine';
import {
  BumpBlock,
  Ground,
  Hero,
  Level,
  Lively,
  Plant,
  Retort,
  Sign,
  Title,
  WithinReach,
} from '@/level/kit';
import { Credits } from './map015.aside';

const TITLE_Y = 212;

export const map015 = (
  <Level name="map015" place="sunset">
    <Title name="labelLeft" text="没有" x={-130} y={TITLE_Y} />
    <Title name="CC_nodeNextStage" text="下一关" x={0} y={TITLE_Y}>
      {/* Above him is the block. */}
      <Retort line={'点不动……\n是不是缺个鼠标？'} by={ref('CC_nodeRole')} how={{ below: true }} />
    </Title>
    <Title name="labelRight" text="了吗？" x={150} y={TITLE_Y} />
    <Ground />
    <Credits x={-250} y={90} />
    <Plant kind="little05" x={-200} />
    <Plant kind="treeBig" x={430} retort="散场啦散场啦~" />
    <Sign x={200} text="剧终">
      <Retort line={'演完了？\n可我还没下场呢'} by={ref('CC_nodeRole')} />
    </Sign>
    <BumpBlock y={10} count={1} />
    <node name="CC_node1" width={70} height={80} active={false}>
      <WithinReach />
      <node>
        <Sprite path="2d/map015/cursor" />
        <Lively bob={7} period={0.9} />
      </node>
    </node>
    <Hero x={-330} />
  </Level>
);
