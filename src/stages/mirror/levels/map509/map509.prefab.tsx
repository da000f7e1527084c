import { BoxCollider, CircleCollider, RigidBody, Skeleton } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  Crate,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LetHeroPass,
  Picture,
  Plant,
  Platform,
  Title,
} from '@/level/kit';
import { MirrorLevel } from '@/stages/mirror/kit';
import { Dizzy } from './Dizzy';
import { Padlock } from './Padlock';

const DOOR_X = 290;
/** It ends just before the door: what is pushed off comes down on the door's head. */
const LEDGE = { x: 55, y: 66, width: 330 };

/** The locked door is as solid as a wall. */
const Block = () => (
  <node name="CC_nodeBlock" x={DOOR_X} y={GROUND_Y} width={100} height={136} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <GameBodyMsg3 msgId={GameMsgIds.map1} />
  </node>
);

const Lock = () => (
  <node name="CC_nodeLockParent" x={DOOR_X + 22} y={GROUND_Y + 50}>
    <node name="CC_nodeLock" width={68} height={80}>
      <RigidBody type="static" fixedRotation />
      {/* Round and smooth: however many are dropped, they make a heap and no tower. */}
      <CircleCollider radius={22} density={0.1} friction={0.05} />
      <LetHeroPass />
      <Skeleton path="skeleton/lock" animation="idle" />
      <Padlock />
    </node>
  </node>
);

export const map509 = (
  <MirrorLevel name="map509" place="forest">
    <Title text="调皮的门" x={-220} y={180} />
    <Ground />
    <Plant kind="mushroom" x={-20} />
    <Plant kind="bushBerries" x={90} />
    <Plant kind="fir" x={455} />
    <Platform name="step" x={-215} y={-16} width={130} />
    <Platform name="ledge" {...LEDGE} />
    <ExitDoor x={DOOR_X} />
    <Block />
    <node name="CC_nodeXY" x={DOOR_X} y={GROUND_Y + 146} active={false}>
      {[1, 2, 3].map(() => (
        <Picture path="2d/game/effect/star" />
      ))}
      <Dizzy />
    </node>
    <Picture name="CC_nodeBoxBad" path="2d/game/common/crateBroken" anchorY={0} active={false} />
    <Crate name="CC_nodeBox" x={130} y={LEDGE.y} push breaksFrom={1000}>
      <GameBodyMsg msgId={GameMsgIds.map2} />
      <Picture path="2d/game/mirror/fragile" y={36} angle={-6} />
    </Crate>
    <Lock />
    <Hero x={-380} />
  </MirrorLevel>
);
