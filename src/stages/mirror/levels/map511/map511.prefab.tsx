import { ref, Skeleton } from '@/engine';
import { ExitDoor, Ground, Hero, Picture, Plant, ScriptDoor, Title } from '@/level/kit';
import { MirrorLevel } from '@/stages/mirror/kit';
import { DoorsTalk } from './map511.aside';
import { STOREY } from './Stack';

/** On one double his head gets to 138, on two to 184. */
const DOOR = { x: 215, y: 147, scale: 0.93 };

export const map511 = (
  <MirrorLevel name="map511" place="autumn">
    <Picture path="2d/game/sky/fallenSky" x={150} y={104} anchorY={0} scaleX={-1} zIndex={-93} />
    <Title text="顶天立地" x={-20} y={228} />
    <Ground />
    <Plant kind="little02" x={-170} />
    <Plant kind="treeAutumn" x={430} />
    <ExitDoor {...DOOR} />
    <ScriptDoor name="CC_nodeDoorFalse" x={0} blue dim />
    <node name="CC_nodeRoleParent" />
    <node name="CC_nodeRoleTemp" width={66} height={STOREY} anchorY={0} active={false}>
      <node name="nodeSpine">
        <Skeleton path="skeleton/quibbet" animation="idle" />
      </node>
    </node>
    <Hero x={-300} aniNode={ref('CC_nodeRole')} />
    <DoorsTalk />
  </MirrorLevel>
);
