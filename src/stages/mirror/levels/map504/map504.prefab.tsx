import { GameMsgIds } from '@/level/GameMsgIds';
import {
  BlockWall,
  CameraFollow,
  ExitDoor,
  FADED,
  Ground,
  Hero,
  ScriptDoor,
  Title,
  Trigger,
} from '@/level/kit';
import { EncoreCourse } from '@/sets/encore';
import { MirrorLevel } from '@/stages/mirror/kit';
import { Jury } from './Jury';

const ABOVE_THE_SCREEN = 900;
const START_X = -270;

export const map504 = (
  <MirrorLevel name="map504" place="snow" entry={false}>
    <CameraFollow axis="y" offset={-170} />
    <Title text="一次不够，再来一次！" x={-110} y={205} />
    <Ground />
    <ScriptDoor name="CC_nodeDoorFalse" x={START_X} color={FADED} />
    {/* So high that nobody comes in from above. */}
    <Trigger x={START_X} width={30} height={4000} msgId={GameMsgIds.map2} />
    <Jury at={[-462, -345]} />
    <EncoreCourse />
    <BlockWall of="ice" name="CC_nodeExtra" x={20} y={ABOVE_THE_SCREEN} blocks={1} />
    <ExitDoor x={400} msgId={GameMsgIds.map1} />
    <Hero x={-185} bJumpOne={false} />
  </MirrorLevel>
);
