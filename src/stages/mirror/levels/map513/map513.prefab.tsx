import { GameWaterMaker } from '@/level/components/GameWaterMaker';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  Deadly,
  GROUND_Y,
  Hero,
  Picture,
  Plant,
  Platform,
  ScriptDoor,
  Sign,
  Title,
  Trigger,
} from '@/level/kit';
import { Aqueduct, BED, DesertBed, GardenBlock, TANK } from '@/sets/aqueduct';
import { HighSky, MirrorLevel } from '@/stages/mirror/kit';

/** The middle of the screen above, and the island there. */
const UP = 768;
const ISLAND = UP + GROUND_Y;
const DOOR_X = 300;

/** The true south, where it rains. What runs from its tap falls into the trough a screen below. */
const South = () => (
  <>
    <Title name="titleSouth" text="真 南方" x={60} y={UP + 170} />
    <HighSky y={UP - 30} />
    <Picture path="2d/game/bg/cloud3" x={420} y={UP + 90} zIndex={-93} />
    <Picture path="2d/game/bg/rainbow" x={120} y={ISLAND + 95} zIndex={-80} />
    <node name="rain">
      <node name="watermaker" x={-370} y={UP + 50} width={240} height={220}>
        <GameWaterMaker
          targetNodeName={BED}
          speed={60}
          initPos={{ x: 4, y: -85 }}
          childIndex={99}
        />
        <Picture
          name="CC_nodeTap"
          path="2d/game/common/tap"
          x={-30}
          y={-40}
          scaleX={-1.4}
          scaleY={1.4}
        />
        <Picture path="2d/game/bg/cloudDark" x={-130} y={-10} scale={1.15} angle={-4} />
        <Picture path="2d/game/bg/cloudDark" x={-40} y={75} scale={1.3} />
      </node>
    </node>
    <Platform name="island" x={150} y={ISLAND} width={560} place="meadow" />
    <Plant kind="palm" x={60} y={ISLAND} />
    <Plant kind="hibiscus" x={400} y={ISLAND} />
    <Sign x={-60} y={ISLAND} text="真·南" />
    <ScriptDoor name="CC_nodeDoorFalse1" x={DOOR_X} y={ISLAND} blue dim />
    <Trigger x={DOOR_X} y={ISLAND + 55} width={36} height={110} msgId={GameMsgIds.map3} />
    <Deadly name="CC_nodeDead" y={UP - 370} width={2000} height={40} harm="fall" />
  </>
);

export const map513 = (
  <MirrorLevel name="map513" cat={false} place="desert" scrolls>
    {/* Clear of the flower, which ends up on top of a door. */}
    <Title text="真 南水北调" x={-10} y={185} />
    <Plant kind="cactus" x={30} scale={0.7} />
    <Aqueduct>
      <node name="CC_nodeTank" {...TANK}>
        <Picture path="2d/map513/dryTank" x={-4} y={108} />
      </node>
    </Aqueduct>
    <South />
    {/* Its water runs down behind the bed, and the door that grows there. */}
    <DesertBed />
    <ScriptDoor name="CC_nodeDoorFalse2" x={-100} blue dim />
    <Sign x={-440} text="南？" />
    <Sign x={450} text="北" />
    <GardenBlock />
    <Hero x={-225} />
  </MirrorLevel>
);
