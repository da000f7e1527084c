/*
 * Lays out the autumn level with its title, a locked exit and two kinds of crate. The one at the
 * title is there from the start, static and with opacity 0, and reports a touch as `map1`. The
 * draggable one and its broken picture are inactive templates, which the level class copies for
 * each crate it needs. The key is inactive too, until the hidden crate breaks. Node names that
 * begin with `CC_` are how the class and the plays find their nodes, so both sides have to change
 * together.
 */
import { BoxCollider, RigidBody, ref } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GamePushForward } from '@/level/components/GamePushForward';
import { SlipsUnderfoot } from '@/level/components/SlipsUnderfoot';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  CardView,
  GROUND_Y,
  Ground,
  GroundShadow,
  Hero,
  Key,
  LockedExit,
  Picture,
  Plant,
  Prop,
  Retort,
  Title,
  WithinReach,
} from '@/level/kit';
import { MirrorLevel } from '@/stages/mirror/kit';
import { LastCrate } from './map529.aside';

/**
 * With `anchorY` 0 a crate's y is its foot: the hidden one reaches from 132 to 236, and the leaves
 * lie at 239, just on top of it.
 */
const CRATE = { width: 104, height: 104, anchorY: 0, group: NodeGroup.platform };
/**
 * Shared by both kinds, so that the hidden crate looks like the others once its opacity is raised.
 */
const PICTURE = '2d/game/common/crateBig';
/** Foot of a crate, counted from the middle of the screen, from which it breaks. */
const HIGH = -20;
/** Around the title's word for a crate; too high for a jump from the ground. */
const KEY_CRATE = { x: 23, y: 132 };

export const map529 = (
  <MirrorLevel name="map529" place="autumn">
    <Title name="CC_nodeLabelDesc" text="钥匙在箱子里！" y={180} fontSize={46} />
    <Ground />
    <Plant kind="treeAutumn" x={-230} retort={'我的叶子？\n飘上去就没下来'} />
    <Plant kind="little05" x={-110} />
    <Plant kind="bushAutumn" x={460} />
    <LockedExit x={350}>
      <Retort line={'钥匙在箱子里！\n标题写着呢'} />
    </LockedExit>
    <node name="CC_nodeTraces" x={KEY_CRATE.x}>
      <Prop picture="2d/map529/leaves" x={0} y={KEY_CRATE.y + CRATE.height + 3} />
      <Picture path="2d/ui/common/shadow" y={GROUND_Y - 2} scaleX={1.4} />
    </node>
    <node name="CC_nodeBoxKey" {...KEY_CRATE} {...CRATE} opacity={0}>
      <RigidBody type="static" />
      <BoxCollider />
      <Picture path={PICTURE} anchorY={0} />
      <GameBoxFall />
      <GameBodyMsg msgId={GameMsgIds.map1} />
      <Retort line={'咚咚……\n这俩字是空心的？'} by={ref('CC_nodeRole')} />
    </node>
    <node name="crates">
      <Picture
        name="CC_nodeBoxBad"
        path="2d/game/common/crateBroken"
        anchorY={0.1}
        active={false}
        zIndex={-1}
      />
      <node name="CC_nodeBox" x={175} y={GROUND_Y} {...CRATE} active={false}>
        <RigidBody gravityScale={3} fixedRotation />
        <BoxCollider density={0.5} friction={0.5} />
        <Picture name="nodeSprite" path={PICTURE} anchorY={0} />
        <GroundShadow />
        <GamePushForward />
        <GameDragBody />
        <SlipsUnderfoot />
        <GameBoxFall limitHeight={HIGH} />
        <WithinReach />
      </node>
    </node>
    <Key active={false} />
    <Hero x={-340} />
    <LastCrate />
    <CardView above={100} width={700} />
  </MirrorLevel>
);
