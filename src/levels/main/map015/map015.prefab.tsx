import { ref, Sprite } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  BumpBlock,
  EntryDoor,
  Ground,
  Hero,
  Level,
  Lively,
  Plant,
  Retort,
  Sign,
  Title,
  Trigger,
  WithinReach,
} from '@/level/kit';
import { Credits } from './Credits';

const TITLE_Y = 212;

export const map015 = (
  <Level name="map015" entry={false} place="sunset">
    <Title name="labelLeft" text="没有" x={-130} y={TITLE_Y} />
    <Title name="CC_nodeNextStage" text="下一关" x={0} y={TITLE_Y} />
    <Title name="labelRight" text="了吗？" x={150} y={TITLE_Y} />
    <EntryDoor name="CC_nodeDoorFalse" x={-440} />
    <Trigger x={-440} y={-60} width={30} height={100} msgId={GameMsgIds.map2} />
    <Ground />
    <Credits x={-250} y={-35} />
    <Plant kind="little05" x={-200} />
    <Plant kind="treeBig" x={430} retort={['散场啦散场啦~', '真没了！\n后面全是我']} />
    <Sign x={270} text="剧终">
      <Retort line={['演完了？\n可我还没下场呢', '才第十五关，\n骗谁呢']} by={ref('CC_nodeRole')} />
    </Sign>
    <BumpBlock y={10} count={1} />
    {/* At first it points at him. */}
    <node name="CC_node1" width={70} height={80} angle={180} active={false}>
      <WithinReach />
      <node>
        <Sprite path="2d/map015/cursor" />
        <Lively bob={7} period={0.9} />
      </node>
    </node>
    <Hero x={-330} />
  </Level>
);
