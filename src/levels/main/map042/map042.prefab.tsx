/*
 * Builds the desert scene. The false door stands at -425, behind the hero's start at -300, while
 * the exit lies far ahead at 390, so the door has to be brought forward to be of use. The closing
 * line is tied to the exit by its node name.
 */
import { ref } from '@/engine';
import {
  BESIDE_EXIT,
  ExitDoor,
  Ground,
  Hero,
  LastWord,
  Level,
  Plant,
  Retort,
  Sign,
  WarningMark,
} from '@/level/kit';
import { CopycatMonster, FakeDoor } from '@/sets/copycat';

export const map042 = (
  <Level name="map042" title="直面危险" place="desert" entry={false}>
    <Ground name="CC_nodeGroud" />
    <Plant kind="cactus" x={490} scale={0.6} />
    <Sign x={230} look="signDanger">
      <Retort line={'那家伙走路\n从来不看路'} />
    </Sign>
    <ExitDoor x={390} />
    <FakeDoor x={-425} />
    <WarningMark x={430} y={35} />
    <CopycatMonster />
    <Hero x={-300} aniNode={ref('CC_nodeRole')} />
    <LastWord line={'别怕，\n我是吃素的~'} by={ref('CC_nodeDoorEnd')} how={BESIDE_EXIT.left} />
  </Level>
);
