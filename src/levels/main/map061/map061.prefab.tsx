/*
 * Lays out two screens, one above the other: below, the tree bars the way to the door; above, the
 * god drifts and throws packets. Three sensors report to the level class by message: map1 for the
 * god, map2 for a packet, map3 for the big gold. Much waits here unseen until the code calls for
 * it: the tree lurks below the ground, the bubble has scale 0, and the exit, the gold and the
 * packet template are inactive.
 */
import { BoxCollider, color, Label, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  ExitDoor,
  FalseDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  OnBone,
  Picture,
  Plant,
  Prop,
  Retort,
  ScreenFlip,
  Title,
} from '@/level/kit';
import { BanditTree, TollBubble } from './BanditTree';
import { DRIFT, Mammon } from './Mammon';
import { Despair } from './map061.aside';

/**
 * The tree, its mound and the bubble go by this x. The tree's body is 76 wide and so bars 232 to
 * 308, short of the door.
 */
const TREE_X = 270;
/**
 * Shared by the false door and the real one, which take turns in one place.
 */
const DOOR_X = 435;
/** The camera's height on the upper screen. */
const HEAVEN = 576;
/**
 * 576 - 20 = 556, with the cloud 16 lower at 540.
 */
const GOD_Y = HEAVEN - 20;
/** The picture, and its place. */
const SKY = [
  ['cloud1', 150, 420],
  ['cloud2', -160, 430],
  ['cloud3', -400, 470],
  ['rainbow', 260, 610],
  ['cloud3', 90, 520],
  ['cloud3', 430, 520],
  ['cloud1', -150, 780],
] as const;

/** Tells the level of the hero's first touch. */
const Touched = ({ msgId }: { msgId: GameMsgIds }) => (
  <>
    <RigidBody type="static" />
    <BoxCollider sensor />
    <GameBodyMsg msgId={msgId} count={1} />
  </>
);

/**
 * The cloud is a sibling of the god, not his child, so it drifts on when he is knocked off. Mammon
 * gives both the same tween, hence both must start at the same x to stay together.
 */
const MoneyGod = () => (
  <>
    <node name="nodeCloud" x={DRIFT.from} y={GOD_Y - 16} scale={1.3}>
      <Sprite path="2d/game/common/cloudPlatform" />
    </node>
    <node name="CC_nodeMammon" x={DRIFT.from} y={GOD_Y} width={110} height={130} anchorY={0}>
      <Touched msgId={GameMsgIds.map1} />
      <Figure name="CC_nodeMammonSpine" who="moneygod" y={0} scale={1.4} animation="saqian" />
      <Picture name="CC_nodeBigGoldTemp" path="2d/map061/ingotBig" x={4} y={24} scale={0.72}>
        <Lively bob={3} period={1} />
      </Picture>
      <Mammon
        nodeCloud={ref('nodeCloud')}
        nodeRedPacketTemp={ref('nodeRedPacketTemp')}
        nodeRedPacketParent={ref('nodeRedPacketParent')}
      />
    </node>
  </>
);

/**
 * The template's picture has to remain its first child, because Mammon flips children[0] while the
 * sensor around it keeps its width. The big gold gets no x here: the level sets it once the god
 * has landed. The ceiling's lower edge is at 1.5 * 576 = 864, half a screen above the middle of
 * the upper one.
 */
export const map061 = (
  <Level name="map061" place="farm" scrolls>
    {SKY.map(([picture, x, y]) => (
      <Picture path={`2d/game/bg/${picture}`} x={x} y={y} />
    ))}
    <Title text="天降横财" x={-60} y={215} />
    <Prop picture="fence" x={-190} />
    <Plant kind="sunflower" x={-90} retort={'我只跟太阳，\n不跟钱'} />
    <Plant kind="bushBerries" x={60} retort={'这是果子，\n不是红包！'} />
    <BanditTree x={TREE_X} />
    <node name="nodeRedPacketParent">
      <node name="nodeRedPacketTemp" width={84} height={108} active={false}>
        <Touched msgId={GameMsgIds.map2} />
        <node width={81} height={108}>
          <Sprite path="2d/game/newYear/redPacket" sizeMode="custom" />
        </node>
      </node>
    </node>
    <Ground name="CC_nodeGroud" />
    <Prop name="mound" picture="soil" x={TREE_X} y={GROUND_Y - 6} />
    <FalseDoor name="CC_nodeDoorFalse" look="doorLocked" x={DOOR_X}>
      <Retort line={'有人交了过路费，\n我才开~'} />
    </FalseDoor>
    <ExitDoor x={DOOR_X} active={false} />
    <MoneyGod />
    <node name="CC_nodeBigGold" y={GROUND_Y - 5} width={110} height={80} anchorY={0} active={false}>
      <Touched msgId={GameMsgIds.map3} />
      <Picture path="2d/map061/ingotBig" anchorY={0} scale={0.8}>
        <Lively breathe={0.04} period={1} />
      </Picture>
    </node>
    <TollBubble x={TREE_X - 96} y={138} />
    <node name="ceiling" y={1.5 * HEAVEN} width={2000} height={60} anchorY={0}>
      <RigidBody type="static" />
      <BoxCollider friction={0} />
    </node>
    <LastWord
      line={'这金元宝……\n是巧克力的？！'}
      by={ref('mound')}
      how={{ at: { x: -10, y: 72 } }}
    />
    <Despair />
    <Hero x={-380} />
    <node name="CC_nodeRolePot" x={2} y={-8}>
      <OnBone bone="hang01" of={ref('CC_nodeRole')} />
      <Picture path="2d/map061/pot" y={80} anchorY={0}>
        <AnswersTry />
        <Retort line={'聚宝盆，\n就差个宝了'} by={ref('CC_nodeRole')} />
      </Picture>
    </node>
    <node name="CC_labelTempAdd" color={color('#ffe08a')} active={false}>
      <Label text="+1000" fontSize={34} outlineWidth={4} outlineColor={color('#c93a45')} />
    </node>
    <ScreenFlip axis="y" to={HEAVEN} out={288} back={200} />
  </Level>
);
