import { GameMsgIds } from '@/level/GameMsgIds';
import {
  CameraFollow,
  ExitDoor,
  FADED,
  Ground,
  Hero,
  Retort,
  ScriptDoor,
  Title,
} from '@/level/kit';
import { EncoreCourse } from '@/sets/encore';
import { MirrorLevel } from '@/stages/mirror/kit';
import { Jury } from './map504.aside';

export const map504 = (
  <MirrorLevel name="map504" place="snow" entry={false}>
    <CameraFollow axis="y" offset={-170} />
    <Title text="一次不够，再来一次！" x={-110} y={205} />
    <Ground />
    <ScriptDoor name="CC_nodeDoorFalse" x={-270} color={FADED}>
      <Retort line={'抄近路？\n我不是出口，是进口的！'} how={{ toThe: 'right' }} />
    </ScriptDoor>
    <Jury at={[-462, -345]} />
    <EncoreCourse />
    <ExitDoor x={400} msgId={GameMsgIds.map1} />
    <Hero x={-185} bJumpOne={false} />
  </MirrorLevel>
);
