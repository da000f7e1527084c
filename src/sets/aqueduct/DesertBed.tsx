import { BoxCollider, type PrefabChild, RigidBody } from '@/engine';
import { GameWaterMaker1 } from '@/level/components/GameWaterMaker1';
import { WaterDrop } from '@/level/components/waterDrop';
import { BumpBlock } from '@/level/kit/blocks/BumpBlock';
import { ExitDoor } from '@/level/kit/doors/ExitDoor';
import { Seedling } from '@/level/kit/garden/Seedling';
import { Ground } from '@/level/kit/ground/Ground';
import { Picture } from '@/level/kit/things/Picture';

/** Name of the node that water is meant for. */
export const BED = 'CC_nodeTarget';
const BED_X = 185;
const BED_Y = -125;

/** The ground of a `DoorGardenLevel`, with its bed and all that waits below it. */
export const DesertBed = () => (
  <>
    <Seedling name="CC_nodeFlower1" picture="2d/game/garden/flowerSmall" width={64} height={84} />
    <ExitDoor active={false} />
    <Seedling name="CC_nodeFlower2" picture="2d/game/garden/flowerBig" width={120} height={150} />
    <Ground />
    <Picture path="2d/game/garden/soilDry" x={BED_X} y={-124} />
    <Picture name="CC_nodeSoil" path="2d/game/common/soil" x={BED_X} y={-124} active={false} />
    <node name={BED} x={BED_X} y={BED_Y}>
      <RigidBody type="static" />
      <BoxCollider width={120} height={30} offsetY={-4} sensor />
    </node>
  </>
);

/** The block, and the seed, fertilizer and can in it. Its children are further parts of the can. */
export const GardenBlock = ({ children }: { children?: PrefabChild }) => (
  <>
    <BumpBlock x={345} looks={4} />
    <node name="CC_node1" active={false}>
      <Picture path="2d/game/garden/seedBag" />
    </node>
    <node name="CC_node2" active={false}>
      <Picture path="2d/game/garden/fertilizer" />
    </node>
    <node name="CC_node3" width={96} height={76} active={false}>
      <Picture path="2d/ui/map/b13" />
      {children}
      <GameWaterMaker1 prefabRef={WaterDrop({ target: BED })} initPos={{ x: -38, y: 0 }} />
    </node>
  </>
);
