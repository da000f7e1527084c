/*
 * Lays out the street of a clock level: shop front, exit, closed sign, running clock and a
 * draggable block beneath it. The same range of x goes to the bar and to the block, so the drawn
 * rail fits the way the block can slide. A bump from below makes the block send `map1`, which
 * `ClockLevel` turns into one more hour, minute or second; the trigger at the door sends `map2`,
 * which rattles the sign while it is active. The "+1" stays inactive, as `ClockLevel` only clones
 * it.
 */
import { BoxCollider, color, Label, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsgBottom } from '@/level/components/GameBodyMsgBottom';
import { GameDragHorizontal } from '@/level/components/GameDragHorizontal';
import { GameMsgIds } from '@/level/GameMsgIds';
import { BumpHop } from '@/level/kit/blocks/BumpHop';
import { ExitDoor } from '@/level/kit/doors/ExitDoor';
import { Trigger } from '@/level/kit/ground/Trigger';
import { Retort } from '@/level/kit/speech/Retort';
import { Picture } from '@/level/kit/things/Picture';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { AnswersTry } from '@/level/touch/AnswersTry';

/**
 * The shop, the exit, the sign and the trigger all take this x, so they move together.
 */
const SHOP_X = 290;
/**
 * The block's starting place is derived from this x, too.
 */
const CLOCK = { x: -120, y: 104 };
const LIT = color('#ffe08a');
/** Pixels by which the bar reaches beyond the ends of the block's way. */
const OVERHANG = 30;

/** Between which x the block slides. */
interface Way {
  /**
   * The left end; the bar's width is `to - from`, so this must be the smaller of the two.
   */
  from: number;
  to: number;
}

/** As large as its window, so that a finger finds it. */
const Goods = ({ name, x, line }: { name: string; x: number; line: string }) => (
  <node name={name} x={x} y={89} width={60} height={78}>
    <Picture path={`2d/game/clockShop/${name}`} y={-6} />
    <AnswersTry />
    <Retort line={line} />
  </node>
);

/**
 * The "00" is a placeholder that `refreshTime` overwrites with two digits.
 */
const Digits = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={3} color={LIT}>
    <Label text="00" fontSize={46} />
  </node>
);

/**
 * The figures stand 90 apart, and `_bumpClock` picks the one nearest to the block, so their
 * spacing decides where a bump changes from one to the next.
 */
const Clock = () => (
  <node name="CC_nodeTimeParent" {...CLOCK} width={300} height={96}>
    <Sprite path="2d/game/clockShop/clock" />
    <AnswersTry />
    <Retort line={'时间也是\n能用手拨的？'} how={{ below: true }} />
    <LeavesAtWin />
    <node y={62} color={color('#ffffff')}>
      <Label text="当前时间" fontSize={24} outlineWidth={3} outlineColor={color('#2f5f8f')} />
      <LeavesAtWin />
    </node>
    <Digits name="CC_labelTime1" x={-90} />
    <Digits name="CC_labelTime2" x={0} />
    <Digits name="CC_labelTime3" x={90} />
  </node>
);

/**
 * With a way from -200 to 100 the middle is -50 and the width 360, so the bar runs from -230 to
 * 130.
 */
const Bar = ({ from, to }: Way) => (
  <node
    name="bar"
    x={(from + to) / 2}
    y={46}
    width={to - from + 2 * OVERHANG}
    height={10}
    color={color('#3d5a80')}
  >
    <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    <LeavesAtWin />
  </node>
);

/**
 * It starts at -120 + 90 = -30, right under the seconds.
 */
const Slider = (way: Way) => (
  <node name="box" x={CLOCK.x + 90} y={6} width={64} height={64} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider />
    <Picture name="spr1" path="2d/game/clockShop/slider" />
    <BumpHop />
    <GameBodyMsgBottom msgId={GameMsgIds.map1} />
    <GameDragHorizontal {...way} />
  </node>
);

/** A shop that is closed, the street's clock, and a block that runs on a bar below it. For a `ClockLevel`. */
export const ClockShop = (way: Way) => (
  <>
    <Picture name="shop" path="2d/game/clockShop/shop" x={SHOP_X} y={-126} anchorY={0}>
      <AnswersTry />
      <Goods name="teddy" x={96} line={'九点前我是熊，\n九点后我是货'} />
      <Goods name="cake" x={-96} line={'看可以，\n别舔玻璃！'} />
    </Picture>
    <ExitDoor x={SHOP_X} />
    <Picture name="CC_nodeDoorLock" path="2d/game/clockShop/closedSign" x={SHOP_X} y={-38} />
    <Trigger x={SHOP_X} y={-60} width={30} height={100} msgId={GameMsgIds.map2} />
    <Bar {...way} />
    <Clock />
    <Slider {...way} />
    <node name="CC_nodeAddNum" active={false} color={LIT}>
      <Label text="+1" fontSize={40} outlineWidth={4} outlineColor={color('#2f5f8f')} />
    </node>
  </>
);
