import { ref } from '@/engine';
import { BESIDE_EXIT, Hero, LastWord, Level, Plant, SpeechBubble, Title } from '@/level/kit';
import { EndlessGround, RunawayDoor } from '@/sets/endless';

export const map010 = (
  <Level name="map010" open>
    {/* Beside what the door has to say. */}
    <Title text="这个门好像有点不对劲" x={-130} />
    <EndlessGround>
      <Plant kind="tree" x={-130} />
      <Plant kind="sunflower" x={-470} />
      <Plant kind="bushBerries" x={470} />
    </EndlessGround>
    <RunawayDoor x={250}>
      <SpeechBubble x={0} y={146} />
    </RunawayDoor>
    <Hero x={-300} aniNode={ref('CC_nodeDoorSpine')} />
    <LastWord
      line={'一个追一个按，\n二打一啊！'}
      by={ref('CC_nodeDoorEnd')}
      how={BESIDE_EXIT.left}
    />
  </Level>
);
