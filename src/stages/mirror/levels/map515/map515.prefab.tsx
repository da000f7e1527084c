import { ref, Skeleton } from '@/engine';
import { GameDoorActor } from '@/level/components/GameDoorActor';
import { Figure, GROUND_Y, Hero } from '@/level/kit';
import { MockingDoor, RestStop } from '@/sets/endless';
import { MirrorLevel } from '@/stages/mirror/kit';

/** Low enough for an easy jump. */
const SCALE = 0.82;

/** A spare door that has lain down beside the way. Whoever gets into it looks out at the top. */
const SpareDoor = ({ x }: { x: number }) => (
  <node name="CC_nodeDoorFalse" x={x} y={GROUND_Y} width={110} height={138 * SCALE} anchorY={0}>
    <node name="CC_nodeDisguise">
      <Figure name="CC_nodeRoleTempSpine" who="quibbet" y={84} scale={0.85} active={false} />
      <node scale={SCALE}>
        <node name="CC_nodeDoorFalseSpine">
          <Skeleton path="skeleton/menBlue" animation="daodi2" />
          <GameDoorActor spineRef={ref('CC_nodeDoorFalseSpine', Skeleton)} />
        </node>
      </node>
    </node>
  </node>
);

export const map515 = (
  <MirrorLevel name="map515" cat={false} title="故技重施？" open>
    <RestStop />
    <SpareDoor x={-50} />
    <MockingDoor x={250} />
    <Hero x={-300} aniNode={ref('CC_nodeDoorSpine')} />
  </MirrorLevel>
);
