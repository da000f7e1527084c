import { BoxCollider, RigidBody, Skeleton, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameDrag } from '@/level/components/GameDrag';
import { GameWaterMaker1 } from '@/level/components/GameWaterMaker1';
import { WaterDrop } from '@/level/components/waterDrop';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  BumpBlock,
  ExitDoor,
  Ground,
  Hero,
  Level,
  Plant,
  SpeechBubble,
  Title,
  Trigger,
  WithinReach,
} from '@/level/kit';
import { Seedling } from '@/level/kit/garden';

const TARGET = 'CC_nodeTarget';
const BED = { x: 110, y: -125 };
/** Low enough to be bumped from below. */
const TITLE_Y = 128;

const Find = ({ name, picture }: { name: string; picture: string }) => (
  <node name={name} active={false}>
    <Sprite path={picture} />
  </node>
);

/** Opens and closes, and leads nowhere. */
const Gate = () => (
  <node name="gate" x={420} y={-124} width={110} height={150} anchorY={0}>
    <node name="CC_nodeMenWater">
      <Skeleton path="skeleton/gate" animation="idle" />
    </node>
  </node>
);

export const map011 = (
  <Level name="map011" cat={false} place="farm">
    <Title text="这关没" x={-156} y={TITLE_Y} />
    <Title name="doorLabelBody" text="门" x={-62} y={TITLE_Y}>
      <RigidBody type="static" />
      <BoxCollider width={50} height={50} sensor />
      <GameBodyMsg msgId={GameMsgIds.map2} count={1} />
    </Title>
    <Title text="吗？" x={8} y={TITLE_Y} />
    <Gate />
    <SpeechBubble x={420} y={38} />
    <Trigger x={420} y={-60} width={40} height={100} msgId={GameMsgIds.map3} />
    <Seedling name="CC_nodeFlower1" picture="2d/game/garden/flowerSmall" width={64} height={84} />
    <Seedling name="CC_nodeFlower2" picture="2d/game/garden/flowerBig" width={120} height={150} />
    <Ground />
    <Plant kind="little05" x={-250} />
    <node {...BED}>
      <Sprite path="2d/game/common/soil" />
    </node>
    <node name={TARGET} {...BED}>
      <RigidBody type="static" />
      <BoxCollider width={120} height={30} offsetY={10} sensor />
    </node>
    <BumpBlock x={290} looks={3} />
    <ExitDoor x={-230} />
    <Find name="CC_node1" picture="2d/game/garden/seedBag" />
    <Find name="CC_node2" picture="2d/game/garden/fertilizer" />
    <node name="CC_node3" width={96} height={76} active={false}>
      <node>
        <Sprite path="2d/ui/map/b13" />
      </node>
      <GameDrag />
      <WithinReach />
      <GameWaterMaker1 prefabRef={WaterDrop({ target: TARGET })} initPos={{ x: -38, y: 0 }} />
    </node>
    <Hero x={-370} />
  </Level>
);
