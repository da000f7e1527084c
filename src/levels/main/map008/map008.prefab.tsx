import { BoxCollider, RigidBody, Skeleton, Sprite } from '@/engine';
import { GameDrag } from '@/level/components/GameDrag';
import { GameWaterMaker } from '@/level/components/GameWaterMaker';
import { GameWaterMaker1 } from '@/level/components/GameWaterMaker1';
import { WaterDrop } from '@/level/components/waterDrop';
import {
  BumpBlock,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LetHeroPass,
  Level,
  Plant,
  Sign,
  Title,
  WithinReach,
} from '@/level/kit';
import { Seedling } from '@/level/kit/garden';

const TARGET = 'CC_nodeTarget';
const BED_X = 185;
const BED_Y = -125;

const Picture = ({ path, y = 0 }: { path: string; y?: number }) => (
  <node y={y}>
    <Sprite path={path} />
  </node>
);

/** Leads the water from the gate to the bed; the hero walks under it. */
const Flume = () => (
  <node name="flume">
    <node x={-505} y={GROUND_Y - 6} anchorX={0} anchorY={0}>
      <Sprite path="2d/map008/aqueduct" />
    </node>
    <node name="trough" x={-215} y={62} width={470} height={20} angle={-3}>
      <RigidBody type="static" />
      <BoxCollider friction={0} />
      <LetHeroPass />
    </node>
    <node name="watermaker" x={-435} y={84} width={130} height={120} anchorY={0}>
      <GameWaterMaker
        targetNodeName={TARGET}
        speed={130}
        initPos={{ x: 20, y: 10 }}
        childIndex={1}
      />
    </node>
    <node name="CC_nodeMenWater" x={-425} y={84} scale={0.72}>
      <Skeleton path="skeleton/gate" animation="idle" />
    </node>
  </node>
);

export const map008 = (
  <Level name="map008" cat={false} place="desert">
    <Title text="南水北调" x={60} y={185} />
    <Plant kind="cactus" x={30} scale={0.7} />
    <Seedling name="CC_nodeFlower1" picture="2d/game/garden/flowerSmall" width={64} height={84} />
    <ExitDoor active={false} />
    <Seedling name="CC_nodeFlower2" picture="2d/game/garden/flowerBig" width={120} height={150} />
    <Ground />
    <node x={BED_X} y={-124} opacity={110}>
      <Sprite path="2d/game/common/soil" />
    </node>
    <node name="CC_nodeSoil" x={BED_X} y={-124} active={false}>
      <Sprite path="2d/game/common/soil" />
    </node>
    <node name={TARGET} x={BED_X} y={BED_Y}>
      <RigidBody type="static" />
      <BoxCollider width={120} height={30} offsetY={10} sensor />
    </node>
    <Flume />
    <Sign x={-440} text="南" />
    <Sign x={450} text="北" />
    <BumpBlock x={345} looks={3} />
    <node name="CC_node1" active={false}>
      <Picture path="2d/game/garden/seedBag" />
    </node>
    <node name="CC_node2" active={false}>
      <Picture path="2d/game/garden/fertilizer" />
    </node>
    <node name="CC_node3" width={96} height={76} active={false}>
      <Picture path="2d/ui/map/b13" />
      <GameDrag />
      <WithinReach />
      <GameWaterMaker1 prefabRef={WaterDrop({ target: TARGET })} initPos={{ x: -38, y: 0 }} />
    </node>
    <Hero x={-225} />
  </Level>
);
