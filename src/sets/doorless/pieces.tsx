/*
 * Builds the farm of a `DoorlessLevel` and the three things found in its block. The title is cut
 * into three pieces so that the middle one can be a body of its own, whose bump sends `map2`; a
 * trigger before the gate sends `map3`. The finds and the watering can start inactive. The can's
 * anchor and its picture shift against each other: with an `origin` of 38 the anchor becomes 1 and
 * the picture lies 38 lower, so the node's box still encloses it, and the water's starting point
 * moves along.
 */
import { BoxCollider, type PrefabChild, RigidBody, Skeleton } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameWaterMaker1 } from '@/level/components/GameWaterMaker1';
import { WaterDrop } from '@/level/components/waterDrop';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Seedling } from '@/level/kit/garden/Seedling';
import { Ground } from '@/level/kit/ground/Ground';
import { Trigger } from '@/level/kit/ground/Trigger';
import { Retort } from '@/level/kit/speech/Retort';
import { Title } from '@/level/kit/speech/Title';
import { SpeechBubble } from '@/level/kit/speech/words';
import { Picture } from '@/level/kit/things/Picture';
import { Plant } from '@/level/kit/things/Plant';
import { AnswersTry } from '@/level/touch/AnswersTry';

/**
 * Names the sensor over the bed, and `FarmFinds` hands the same name to its water drops as their
 * target. One constant keeps the two in step.
 */
const TARGET = 'CC_nodeTarget';
/**
 * Shared by the soil and the sensor, so that what is seen and what is hit stay together. The
 * sensor is 150 high and shifted up by 75, so it reaches from the bed's y of -125 up to 25, and
 * from x 50 to 170.
 */
export const BED = { x: 110, y: -125 };
/** Low enough to be bumped from below. */
const TITLE_Y = 128;

/** Opens and closes, and leads nowhere. */
const Gate = () => (
  <node name="gate" x={420} y={-124} width={110} height={150} anchorY={0}>
    <node name="CC_nodeMenWater">
      <Skeleton path="skeleton/gate" animation="idle" />
    </node>
  </node>
);

/** The farm of a `DoorlessLevel`: its title with the word for a door, a sluice gate, and a bed where flowers grow. */
export const DoorlessFarm = () => (
  <>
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
    <Seedling
      name="CC_nodeFlower1"
      picture="2d/game/garden/flowerSmall"
      width={64}
      height={84}
      retort={['门？我还小，\n没见过']}
    />
    <Seedling
      name="CC_nodeFlower2"
      picture="2d/game/garden/flowerBig"
      width={120}
      height={150}
      retort={['我不是门！\n我是花！', '再浇，我也\n只会开花~']}
    />
    <Ground />
    <Plant kind="little05" x={-250} />
    <Picture {...BED} path="2d/game/common/soil">
      <AnswersTry />
      <Retort line={['种瓜得瓜，\n种门……没试过']} />
    </Picture>
    <node name={TARGET} {...BED}>
      <RigidBody type="static" />
      <BoxCollider width={120} height={150} offsetY={75} sensor />
    </node>
  </>
);

/** What its block holds. The children go to the watering can, whose origin lies so far above its middle. */
export const FarmFinds = ({ origin = 0, children = null as PrefabChild }) => (
  <>
    <Picture name="CC_node1" path="2d/game/garden/seedBag" active={false} />
    <Picture name="CC_node2" path="2d/game/garden/fertilizer" active={false} />
    <node name="CC_node3" width={96} height={76} anchorY={0.5 + origin / 76} active={false}>
      <Picture name="CC_nodeCan" path="2d/ui/map/b13" y={-origin} />
      {children}
      <GameWaterMaker1 prefabRef={WaterDrop({ target: TARGET })} initPos={{ x: -38, y: -origin }} />
    </node>
  </>
);
