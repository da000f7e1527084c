/*
 * Lays out two storeys joined by a pit: the ground where the hero starts and the helmet lies, and
 * a cave 576 lower with the exit. Between them hangs a row of blocks, static at first, which the
 * level class in map519.ts turns dynamic once a trigger in the cave is met. Nodes reach that class
 * by name, as CC_nodeHat does for its field nodeHat, so a name has to change on both sides.
 */
import { BoxCollider, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LetHeroPass,
  Picture,
  Retort,
  Sign,
  Trigger,
} from '@/level/kit';
import { Campfire, TooHot } from '@/level/kit/fire';
import { CaveWall, DeadEnd, Painted, PIT, PIT_X, Shaft } from '@/sets/shaft';
import { MirrorLevel } from '@/stages/mirror/kit';
import { FallsAtEdge } from './FallsAtEdge';
import { CAVE_CAMERA } from './map519';

/**
 * As far below the upper ground as the camera travels, so the cave floor ends up at the height on
 * screen where the ground was.
 */
const FLOOR = GROUND_Y + CAVE_CAMERA;
const CEILING = -400;
const BLOCK = { width: 80, height: 64 };
/** From the pit to the edges of the widest screen. */
const BLOCKS_X = Array.from({ length: 9 }, (_, i) => (i + 0.5) * BLOCK.width).flatMap((far) => [
  PIT.from - far,
  PIT.to + far,
]);
/** Where the ceiling gives way: too far to run back under the pit, or on to the door. */
const GIVES_WAY_X = -215;

/**
 * The collider is 78 by 58. It is 2 narrower than the grid, so neighbours don't rub against each
 * other, and with the offset of 3 its top stays flush at 32 while its bottom ends at -26, 6 above
 * the node's. The gravityScale has no effect until the body becomes dynamic.
 */
const Block = ({ x }: { x: number }) => (
  <node name="block" x={x} y={CEILING - BLOCK.height / 2} {...BLOCK} group={NodeGroup.platform}>
    <RigidBody type="static" gravityScale={6} fixedRotation />
    <BoxCollider width={BLOCK.width - 2} height={BLOCK.height - 6} offsetY={3} friction={0.6} />
    <Picture name="spr1" path="2d/map519/block">
      <AnswersTry />
    </Picture>
    <Picture name="spr2" path="2d/map519/blockBroken" active={false}>
      <AnswersTry />
    </Picture>
    <GameBodyMsg msgId={GameMsgIds.map2} />
    <FallsAtEdge />
  </node>
);

/**
 * With anchorY 0 the node's origin is the underside of the helmet, hence the collider's offset of
 * 25, half of its height. Both pictures exist from the start, and a blow only switches which one
 * is active.
 */
const Hat = ({ x }: { x: number }) => (
  <node name="CC_nodeHat" x={x} y={GROUND_Y} width={92} height={64} anchorY={0}>
    <RigidBody gravityScale={3} fixedRotation />
    <BoxCollider width={80} height={50} offsetY={25} friction={0.8} />
    <Picture name="CC_nodeSpriteHatWell" path="2d/map519/hat" anchorY={0} />
    <Picture name="CC_nodeSpriteHatBad" path="2d/map519/hatBroken" anchorY={0} active={false} />
    <LetHeroPass />
    <GameDragBody />
  </node>
);

export const map519 = (
  <MirrorLevel name="map519" title="天无绝人之路" place="rain" pits={false} scrolls>
    <Picture path="2d/game/bg/cloudDark" x={-300} y={90} scale={0.8} zIndex={-90}>
      <AnswersTry />
    </Picture>
    <Picture path="2d/game/bg/cloudDark" x={260} y={72} scale={0.8} zIndex={-90}>
      <AnswersTry />
    </Picture>
    <CaveWall top={CAVE_CAMERA + 384} zIndex={-95} />
    <Shaft top={GROUND_Y - 22} bottom={CEILING} />
    <Ground name="caveFloor" place="cave" y={FLOOR} />
    <Sign x={-70} y={FLOOR} text="小心落石" />
    <Campfire x={340} y={FLOOR}>
      <TooHot />
      <Retort line={'暖和吧？\n别光顾着烤火~'} />
    </Campfire>
    <ExitDoor x={-450} y={FLOOR} />
    <node name="CC_nodeBlocks">
      {BLOCKS_X.map((x) => (
        <Block x={x} />
      ))}
    </node>
    <Ground to={PIT.from} depth={GROUND_Y - CEILING} roof />
    <Ground from={PIT.to} depth={GROUND_Y - CEILING} roof />
    <Painted text="别怕" x={-130} y={-340} />
    <DeadEnd />
    <Trigger x={PIT_X} y={-230} width={170} height={40} />
    <Trigger x={GIVES_WAY_X} y={FLOOR + 130} width={20} height={260} msgId={GameMsgIds.map3} />
    <Hat x={420} />
    <Hero x={-330} />
  </MirrorLevel>
);
