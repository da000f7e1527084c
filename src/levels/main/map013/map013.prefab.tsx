import { ref } from '@/engine';
import { BESIDE_EXIT, Hero, LastWord, Level, PauseMark } from '@/level/kit';
import { MockingDoor, RestStop } from '@/sets/endless';
import { LooksBack } from './map013.aside';

export const map013 = (
  <Level name="map013" cat={false} title="故技重施？" open>
    <RestStop />
    <MockingDoor x={250}>
      <PauseMark />
    </MockingDoor>
    <Hero x={-300} aniNode={ref('CC_nodeDoorSpine')} />
    <LooksBack />
    <LastWord
      line={'全世界都暂停，\n你怎么能动？！'}
      by={ref('CC_nodeDoorEnd')}
      how={BESIDE_EXIT.left}
    />
  </Level>
);
