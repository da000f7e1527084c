import { ref } from '@/engine';
import { Hero, Level, PauseMark, Plant, RunawayDoor, Sign, SpeechBubble } from '@/level/kit';
import { EndlessGround } from '@/level/kit/endless';

export const map013 = (
  <Level name="map013" cat={false} title="故技重施？" open>
    <EndlessGround>
      <Plant kind="treeBig" x={-160} />
      <Plant kind="tulip" x={-460} />
      <Plant kind="bush" x={420} />
      <Sign x={70} text="歇会儿" />
    </EndlessGround>
    <RunawayDoor x={250}>
      <SpeechBubble x={0} y={146} />
      <PauseMark />
    </RunawayDoor>
    <Hero x={-300} aniNode={ref('CC_nodeDoorSpine')} />
  </Level>
);
