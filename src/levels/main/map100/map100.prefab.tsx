import { Label, type PrefabChild, ref } from '@/engine';
import { GameKey } from '@/level/components/GameKey';
import {
  BubblePanel,
  ExitDoor,
  FalseDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LeavesAtWin,
  Level,
  Lively,
  Picture,
  Plant,
  Prop,
  Title,
  WarningMark,
} from '@/level/kit';
import { DEEP_BLUE } from '@/shell/kit/pieces';
import { GoodService } from './map100.aside';
import { Wishes } from './Wishes';

const LAMP = { x: -150, y: GROUND_Y + 44 };
const DOOR_X = 420;
const JUNK = [1, 2, 3, 4, 5];

/** What a genie may offer. Its child "size" is what meets the ground. */
const Wish = ({
  name,
  height,
  children,
}: {
  name: string;
  height: number;
  children: PrefabChild;
}) => (
  <node name={name} width={84} height={84} active={false}>
    <node name="size" width={50} height={height} />
    {children}
  </node>
);

const Templates = () => (
  <>
    {JUNK.map((n) => (
      <Wish name={`CC_nodeBad${n}`} height={60}>
        <Picture name="good" path={`2d/map100/junk${n}`} />
        <Picture name="bad" path={`2d/map100/broken${n}`} active={false} />
      </Wish>
    ))}
    <Wish name="CC_nodeKey" height={44}>
      <Picture name="good" path="2d/game/common/key" scale={1.1} />
      <GameKey
        nodePosEnd={ref('CC_nodeLock')}
        nodeDoorFalse={ref('nodeDoorFalse')}
        nodeDoorEnd={ref('CC_nodeDoorEnd')}
      />
    </Wish>
  </>
);

const Lamp = () => (
  <>
    <Prop picture="2d/map100/plinth" x={LAMP.x} />
    <Figure
      name="CC_nodeHuBadSpine"
      who="genie"
      skin="normal1"
      x={LAMP.x - 58}
      y={LAMP.y + 62}
      scale={1.25}
      active={false}
    />
    <Figure
      name="CC_nodeHuGoodSpine"
      who="genie"
      x={LAMP.x - 58}
      y={LAMP.y + 62}
      scale={1.25}
      active={false}
    />
    <node name="CC_nodeHuFriction" {...LAMP} width={160} height={100} anchorY={0}>
      <Picture name="CC_nodeHuBad" path="2d/map100/lampBad" anchorY={0} />
      <Picture name="CC_nodeHuGood" path="2d/game/lamp/golden" anchorY={0} active={false} />
    </node>
  </>
);

const Offer = () => (
  <BubblePanel
    name="CC_nodeBubble"
    x={40}
    y={92}
    width={360}
    height={140}
    tail={-145}
    active={false}
  >
    <LeavesAtWin />
    <Wishes />
    <node name="CC_labelWord" y={44} color={DEEP_BLUE}>
      <Label fontSize={25} />
    </node>
    {[1, 2, 3].map((n) => (
      <node name={`nodePos${n}`} x={-215 + 100 * n} y={-16} />
    ))}
    <node x={185} y={-20}>
      <Picture name="CC_nodeRefresh" path="2d/map100/refresh">
        <node y={-15}>
          <Label text="刷新" fontSize={23} />
        </node>
      </Picture>
    </node>
  </BubblePanel>
);

export const map100 = (
  <Level name="map100" place="night">
    <Title text="灯神显灵" y={215} />
    <Picture path="2d/map100/palace" x={110} y={GROUND_Y} anchorY={0} />
    <Picture name="CC_nodeFlash" path="2d/map100/rays" x={LAMP.x} y={LAMP.y + 40} active={false}>
      <Lively sway={25} breathe={0.03} period={5} />
    </Picture>
    <Ground name="CC_nodeGroud" place="desert" />
    <Plant kind="palm" x={-310} retort={'灯神？他欠我\n三个愿望呢'} />
    <Plant kind="palm" x={560} />
    <Lamp />
    <FalseDoor name="nodeDoorFalse" look="doorWood" x={DOOR_X}>
      <Picture name="CC_nodeLock" path="2d/map100/padlock" x={20} y={54} opacity={0} />
    </FalseDoor>
    <ExitDoor x={DOOR_X} active={false} />
    <Figure name="CC_nodeMonsterSpine" who="monster" x={DOOR_X - 85} facesLeft />
    <WarningMark x={DOOR_X - 85} y={GROUND_Y + 100} />
    <node name="CC_nodeItemParent">
      <Templates />
    </node>
    <Hero x={-380} />
    <Offer />
    <GoodService />
  </Level>
);
