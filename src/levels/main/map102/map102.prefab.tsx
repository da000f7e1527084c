/*
 * Lays out the cave from left to right: the gear, two marked spots, the unmarked gold, a third
 * marked spot, the key on its stand and the locked exit. Empty nodes with a width serve as the
 * areas in which the script checks where the hero stands when he digs. The bag, the hole and the
 * buyer's card start inactive and are shown by the script.
 */
import { Label, ref } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  CameraFollow,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  LastWord,
  Level,
  Lively,
  LockedExit,
  Picture,
  Prop,
  Retort,
  Sign,
  Title,
  Trigger,
  Walls,
} from '@/level/kit';
import { CoinCounter } from '@/level/kit/counter';
import { INK } from '@/shell/kit/pieces';
import { HagglingCard } from './HagglingCard';
import { Accounts } from './map102.aside';

/**
 * The walls stand here, and the ground runs on to 2190.
 */
const END = 1790;
const GEAR_X = -170;
/** The marked spots keep their distance, but for one gap. */
const SPOTS = [130, 420, 1000];
/**
 * In the wide gap: the signs' spots are 290 apart, then 580, and this lies between 420 and 1000.
 */
const GOLD_X = 740;
/**
 * Narrow enough that no two areas overlap. The gold's reaches from 645 to 835, while its
 * neighbours end at 515 and begin at 905.
 */
const SPOT_WIDTH = 190;
const STAND_X = 1330;

/**
 * The trigger holds the overalls and tells the script, once, that he has come; the script then
 * dresses him and puts the pick in his hand.
 */
const Gear = () => (
  <>
    <Prop picture="2d/map102/rack" x={GEAR_X} />
    <Trigger
      name="CC_nodeHang1"
      x={GEAR_X}
      y={GROUND_Y + 56}
      width={60}
      height={110}
      msgId={GameMsgIds.map2}
      count={1}
    >
      <Picture path="2d/map102/overalls" y={22} />
    </Trigger>
    <Picture
      name="CC_nodeCT"
      path="2d/map102/pick"
      x={GEAR_X + 92}
      y={GROUND_Y + 16}
      anchorY={0.2}
      angle={16}
    >
      <AnswersTry />
    </Picture>
  </>
);

/**
 * Numbered from 1, because the script binds CC_nodeArea1 to CC_nodeArea3 as the marked spots and
 * keeps 0 for the gold.
 */
const Spot = ({ number, x }: { number: number; x: number }) => (
  <>
    <Sign x={x + 60} text={String(number)} />
    <Prop picture="2d/map102/mound" x={x} />
    <node name={`CC_nodeArea${number}`} x={x} width={SPOT_WIDTH} />
  </>
);

/**
 * The glint and the faint nuggets are the only hints here, as there is no sign. The hole stays
 * hidden until the gold is dug up.
 */
const Secret = () => (
  <node name="CC_nodeArea0" x={GOLD_X} width={SPOT_WIDTH}>
    <Picture path="2d/map102/nuggets" y={GROUND_Y - 38} opacity={190}>
      <AnswersTry />
      <Retort line="用手可刨不动……" by={ref('CC_nodeRole')} />
    </Picture>
    <Picture path="2d/game/effect/spark" x={8} y={GROUND_Y - 8} scale={0.6}>
      <Lively breathe={0.5} period={1.6} />
    </Picture>
    <Picture name="CC_nodeGroundBad" path="2d/map102/hole" y={GROUND_Y - 9} active={false} />
  </node>
);

/**
 * The price on the label is plain text and has to be changed together with KEY_PRICE in the
 * script. The trigger is 300 high, so that a hero who jumps at the key meets it too.
 */
const KeyStand = () => (
  <>
    <Prop name="CC_nodeStand" picture="2d/map102/stand" x={STAND_X}>
      <Picture path="2d/game/common/coin" x={-52} y={36} scale={0.65} />
      <node name="CC_labelKeyPrice" x={16} y={36} color={INK}>
        <Label text="=99999" fontSize={26} />
      </node>
    </Prop>
    <Key x={STAND_X} y={GROUND_Y + 108} />
    <Trigger x={STAND_X} y={GROUND_Y + 150} width={150} height={300} />
  </>
);

/**
 * The bag comes after the hero and is therefore drawn in front of him. It lies outside the gold's
 * area node, so it needs the full GOLD_X.
 */
export const map102 = (
  <Level name="map102" place="cave" open>
    {[275, 930, 1615].map((x) => (
      <Prop picture="2d/map102/prop" x={x} scale={0.85} />
    ))}
    <Title text="找到矿洞下的秘密" x={-110} fontSize={46} />
    <CameraFollow max={1280} />
    <Walls end={END} />
    <Ground name="CC_nodeGroud" to={END + 400} />
    <Gear />
    {SPOTS.map((x, i) => (
      <Spot number={i + 1} x={x} />
    ))}
    <Secret />
    <Prop picture="2d/map102/cart" x={1170}>
      <Retort line={'插牌子的地方，\n早被我搬空了'} />
    </Prop>
    <KeyStand />
    <LockedExit x={1615} />
    <LastWord
      line={'当了半分钟\n大富翁……'}
      by={ref('CC_nodeRole')}
      how={{ at: { x: -40, y: 64 }, toThe: 'left' }}
    />
    <Prop picture="rockBig" x={END + 90} />
    <Hero x={-380} />
    <Picture
      name="CC_nodeGoldBag"
      path="2d/map102/goldBag"
      x={GOLD_X}
      y={GROUND_Y + 10}
      active={false}
    />
    <CoinCounter />
    <HagglingCard />
    <Accounts />
    <ActionButton name="CC_buttonDig" icon="2d/map102/iconPick" text="挖矿" />
  </Level>
);
