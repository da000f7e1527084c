import { GameMsgIds } from '@/level/GameMsgIds';
import { ExitDoor, FADED, Ground, Hero, ScriptDoor, Title } from '@/level/kit';
import { EncoreCourse } from '@/level/kit/encore';
import { MirrorLevel } from '@/stages/mirror/kit';

export const map504 = (
  <MirrorLevel name="map504" place="snow" entry={false}>
    <Title text="一次不够，再来一次！" x={-190} y={160} />
    <Ground />
    <ScriptDoor name="CC_nodeDoorFalse" x={-270} color={FADED} />
    <EncoreCourse />
    <ExitDoor x={400} msgId={GameMsgIds.map1} />
    <Hero x={-185} bJumpOne={false} />
  </MirrorLevel>
);
