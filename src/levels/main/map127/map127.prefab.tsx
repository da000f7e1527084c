import { BoxCollider, color, Label, type PrefabChild, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg2 } from '@/level/components/GameBodyMsg2';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  Area,
  BubblePanel,
  CardView,
  ExitDoor,
  Figure,
  FromAbove,
  GROUND_Y,
  Ground,
  Hero,
  LetHeroPass,
  Level,
  Lively,
  OnBone,
  Picture,
  Plant,
  Prop,
  Retort,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { CoinCounter } from '@/level/kit/counter';
import { INK } from '@/shell/kit/pieces';
import { Genie } from './Genie';
import { CLIFF } from './layout';
import { SnakeSpeaksUp } from './map127.aside';
import { Snake } from './Snake';

const MONSTER = { x: -150, y: 10 };
/** The shop's wares come down where they hang: the lamp beside the hole, the carpet within a leap of the cliff. */
const SHOP = { x: 85, y: 170 };
const HOLE_X = 215;

const Price = ({ coins }: { coins: number | string }) => (
  <node name="price" y={-50}>
    <Picture path="2d/game/common/coin" x={-14 - 5 * String(coins).length} scale={0.5} />
    <node x={14} color={INK}>
      <Label text={String(coins)} fontSize={24} />
    </node>
  </node>
);

const Slot = ({ x, price, children }: { x: number; price: number; children: PrefabChild }) => (
  <node x={x} y={14} width={106} height={130}>
    {children}
    <Price coins={price} />
    <node name="soldOut" angle={14} color={color('#c8333a')} active={false}>
      <Label text="售罄" fontSize={32} />
    </node>
  </node>
);

const Shop = () => (
  <BubblePanel
    name="CC_nodeShopDialog"
    {...SHOP}
    width={360}
    height={136}
    tail={-150}
    active={false}
  >
    <Slot x={-112} price={100}>
      <node name="CC_nodeDiZi" width={80} height={80} scale={0.85}>
        <RigidBody type="static" enabled={false} />
        <BoxCollider width={27} height={80} sensor />
        <GameBodyMsg msgId={GameMsgIds.map1} />
        <Picture path="2d/map127/flute" angle={-15}>
          <AnswersTry />
        </Picture>
      </node>
    </Slot>
    <Slot x={-4} price={100}>
      <node name="CC_nodeHuGood" width={130} height={82} scale={0.72}>
        <RigidBody type="static" enabled={false} />
        <BoxCollider width={271} height={300} offsetX={65} offsetY={110} sensor />
        <GameBodyMsg2 msgIdIn={GameMsgIds.map1} msgIdOut={GameMsgIds.map2} />
        <Picture path="2d/game/lamp/golden" />
      </node>
    </Slot>
    <Slot x={110} price={9999}>
      <node name="CC_nodeTanZi" width={140} height={110} scale={0.72} group={NodeGroup.platform}>
        <RigidBody type="static" enabled={false} />
        <BoxCollider width={120} height={10} offsetY={-5} />
        <FromAbove />
        <Picture path="2d/map127/carpet" y={-12} />
      </node>
    </Slot>
  </BubblePanel>
);

const Merchant = () => (
  <>
    <node name="CC_nodeShangRen" {...MONSTER}>
      <Picture name="CC_nodeTanZi2" path="2d/map127/carpet" y={-10} />
      <Figure name="CC_nodeMonsterSpine" who="monster" y={0} facesLeft>
        <Picture path="2d/map127/sunHat" y={12}>
          <OnBone bone="maozi" />
        </Picture>
      </Figure>
    </node>
    {/* He is called from all around the lamp, but not at the shop: whatever he leaves, nobody hears his flute. */}
    <Area name="CC_nodeShopArea" x={MONSTER.x - 20} width={140} height={300} />
    <Area name="CC_nodeArea" x={158} width={408} height={600} />
    <SpeechBubble x={MONSTER.x - 45} y={88} side="right" text="快来我身边吹笛子露两手！" />
    <node name="CC_nodeYuanBao" width={60} height={32} active={false}>
      <RigidBody fixedRotation />
      <BoxCollider width={50} height={30} friction={1} />
      <LetHeroPass />
      <GameBodyMsg msgId={GameMsgIds.map1} count={1} />
      <Sprite path="2d/map127/ingot" />
    </node>
  </>
);

const Wishes = () => (
  <>
    <Figure name="CC_nodeHuGoodSpine" who="genie" x={SHOP.x - 62} y={GROUND_Y + 62} active={false}>
      <Genie nodeShopDialog2={ref('CC_nodeShopDialog2')} />
    </Figure>
    <BubblePanel
      name="CC_nodeShopDialog2"
      x={230}
      y={130}
      width={260}
      height={136}
      tail={-100}
      active={false}
    >
      <node name="CC_nodeYB" x={-62} y={14} width={110} height={110}>
        <Picture path="2d/map127/ingots" />
        <Price coins="+500" />
      </node>
      <Picture name="CC_nodeTZ" path="2d/map127/block" x={69} y={2} scale={0.9} />
    </BubblePanel>
  </>
);

/** Goes before the ground, which hides what is still in the hole. Its node is 132 px below its cap. */
const Cobra = () => (
  <node name="CC_nodeSnake" x={HOLE_X} y={-290} active={false}>
    <Snake nodeGaiZi={ref('CC_nodeGaiZi')} />
    <node name="cap" y={132} group={NodeGroup.platform}>
      <RigidBody type="static" />
      <BoxCollider width={92} height={12} offsetY={-6} friction={0.6} />
      <FromAbove />
    </node>
    <Picture path="2d/map127/snake" y={132} anchorY={1}>
      <Lively sway={2} period={1.2} />
    </Picture>
  </node>
);

export const map127 = (
  <Level name="map127" place="desert">
    <Title text="引蛇出洞" x={-390} y={160} fontSize={44} />
    <Plant kind="cactus" x={-290} />
    <Picture path="2d/map127/hole" x={HOLE_X} y={GROUND_Y + 2} />
    <Cobra />
    <Ground name="cliff" {...CLIFF} depth={240} />
    <Ground name="CC_nodeGroud" />
    <Prop name="CC_nodeGaiZi" picture="2d/map127/lid" x={HOLE_X} y={GROUND_Y + 3}>
      <Retort line="嘶……" />
    </Prop>
    <ExitDoor x={440} y={CLIFF.y} />
    <Merchant />
    <node name="CC_nodeTop" />
    <Hero x={-380} />

    <Picture name="CC_nodeYF" path="2d/game/effect/note" scale={0} />
    <Wishes />
    <Shop />
    <CoinCounter coins={100} />
    <ActionButton name="CC_buttonOpen" icon="2d/map127/iconFlute" text="吹笛" />
    <SnakeSpeaksUp />
    <CardView above={-10} />
  </Level>
);
