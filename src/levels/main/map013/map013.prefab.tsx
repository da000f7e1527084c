import { ref, Sprite } from '@/engine';
import { Hero, Level, Lively, Plant, RunawayDoor, Sign, SpeechBubble } from '@/level/kit';
import { EndlessGround } from '@/level/kit/endless';

export const map013 = (
  <Level name="map013" cat={false} title="故技重施？" open>
    <EndlessGround>
      <Plant kind="treeBig" x={-160} />
      <Plant kind="tulip" x={-430} />
      <Plant kind="bush" x={420} />
      <Sign x={70} text="歇会儿" />
    </EndlessGround>
    <RunawayDoor x={250}>
      <SpeechBubble x={0} y={146} />
      <node name="CC_nodeHeld" y={176} active={false}>
        <node>
          <Sprite path="2d/ui/common/btnPause" />
          <Lively bob={4} />
        </node>
      </node>
    </RunawayDoor>
    <Hero x={-300} aniNode={ref('CC_nodeDoorSpine')} />
  </Level>
);
