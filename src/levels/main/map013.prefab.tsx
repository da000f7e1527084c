import { ref } from '@/engine';
import { EndlessGround, Hero, Level, Plant, RunawayDoor, SpeechBubble } from '@/level/kit';

const MOCKERY = '重复的把戏\n不可能的';

export const map013 = (
  <Level name="map013" title="故技重施？" open>
    <EndlessGround>
      <Plant kind="treeBig" x={-160} />
      <Plant kind="tulip" x={-430} />
      <Plant kind="bush" x={420} />
    </EndlessGround>
    <RunawayDoor x={250}>
      <SpeechBubble name="CC_nodeDoorBubbleLeft" x={-46} y={112} text={MOCKERY} side="right" />
      <SpeechBubble name="CC_nodeDoorBubbleRight" x={46} y={112} text={MOCKERY} />
    </RunawayDoor>
    <Hero x={-300} aniNode={ref('CC_nodeDoorSpine')} />
  </Level>
);
