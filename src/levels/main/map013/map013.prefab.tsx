import { ref } from '@/engine';
import { BESIDE_EXIT, Hero, LastWord, Level, PauseMark, SpeechBubble } from '@/level/kit';
import { RestStop, RunawayDoor } from '@/sets/endless';
import { LooksBack } from './map013.aside';

export const map013 = (
  <Level name="map013" cat={false} title="故技重施？" open>
    <RestStop />
    <RunawayDoor x={250}>
      <SpeechBubble x={0} y={146} cornered />
      <PauseMark />
    </RunawayDoor>
    <Hero x={-300} aniNode={ref('CC_nodeDoorSpine')} />
    <LooksBack />
    <LastWord
      line={'全世界都暂停，\n你怎么能动？！'}
      by={ref('CC_nodeDoorEnd')}
      how={BESIDE_EXIT.left}
    />
  </Level>
);
