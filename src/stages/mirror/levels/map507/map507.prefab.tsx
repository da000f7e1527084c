import { ref, Skeleton } from '@/engine';
import { GameDoorActor } from '@/level/components/GameDoorActor';
import { GROUND_Y, Hero, Plant, Title } from '@/level/kit';
import { EndlessGround, RunawayDoor } from '@/sets/endless';
import { MirrorLevel } from '@/stages/mirror/kit';
import { LittleDoor } from './LittleDoor';

const DOOR = { width: 104, height: 138 };

/** A smaller edition of the exit. It waits inside the next larger one. */
const Door = ({ size, scale }: { size: 'Middle' | 'Small'; scale: number }) => (
  <node
    name={`CC_nodeDoor${size}`}
    y={GROUND_Y}
    width={Math.max(66, DOOR.width * scale)}
    height={DOOR.height * scale}
    anchorY={0}
    active={false}
  >
    <LittleDoor figure={ref(`figure${size}`)} />
    <node name={`figure${size}`}>
      <node scale={scale}>
        <node name={`CC_nodeDoorSpine${size}`}>
          <Skeleton path="skeleton/men" animation="idle" />
          <GameDoorActor spineRef={ref(`CC_nodeDoorSpine${size}`, Skeleton)} />
        </node>
      </node>
    </node>
    <node name={`CC_nodeDoor${size}Container`} y={DOOR.height * scale} />
  </node>
);

export const map507 = (
  <MirrorLevel name="map507" open>
    {/* Left of what the door has to say. */}
    <Title text="这个门好像有点不对劲" x={-130} />
    <EndlessGround>
      <Plant kind="tree" x={-130} />
      <Plant kind="sunflower" x={-470} />
      <Plant kind="bushBerries" x={470} />
    </EndlessGround>
    <RunawayDoor x={200}>
      <node name="CC_nodeDoorArea" width={DOOR.width} height={2 * DOOR.height} anchorY={0} />
      <node name="CC_nodeDoorContainer" y={DOOR.height} />
      <node name="CC_nodeMenLH" y={100} scale={2.2} active={false}>
        <Skeleton path="skeleton/marks" />
      </node>
    </RunawayDoor>
    <Door size="Middle" scale={0.7} />
    <Door size="Small" scale={0.5} />
    <Hero x={-300} aniNode={ref('CC_nodeRole')} />
  </MirrorLevel>
);
