import { Sprite } from '@/engine';
import {
  AnswersTry,
  ExitDoor,
  FAR,
  Figure,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Plant,
  Prop,
  Retort,
  Title,
  Trigger,
} from '@/level/kit';
import { HookButton, Line } from '@/sets/fishing';
import { Lodger } from './map093.aside';

/** Height of the ground; the field lies inside it. */
const TOP = 90;
const GOLD = '2d/game/fishing/gold';
const DOOR = { x: 280, y: -235 };
const HOLE = { x: 0, y: -215 };

interface BuriedProps {
  name: string;
  picture: string;
  x: number;
  y: number;
  scale?: number;
  angle?: number;
}

const Buried = ({ picture, ...node }: BuriedProps) => (
  <Picture path={picture} {...node}>
    <AnswersTry />
  </Picture>
);

const Field = () => (
  <node name="CC_nodeAllItems">
    <Buried name="CC_nodeGold" picture={GOLD} x={125} y={-205} scale={1.15} />
    <Buried name="CC_nodeGold2" picture={GOLD} x={-55} y={-65} scale={0.55} />
    <Buried name="CC_nodeGold3" picture={GOLD} x={72} y={-80} scale={0.7} />
    <Buried name="CC_nodeHat" picture="2d/map093/hat" x={-150} y={-205} angle={15} />
    <Buried name="CC_nodeKey" picture="2d/game/common/key" x={-235} y={-90} scale={1.15} />
    {[32, 0, -32].map((y, i) => (
      <Buried
        name={`CC_nodePaiPai${i + 1}`}
        picture="2d/map093/plank"
        x={HOLE.x}
        y={HOLE.y + y}
        angle={i % 2 ? -7 : 6}
      />
    ))}
    <ExitDoor {...DOOR}>
      <node name="CC_nodeDoorEndArea" y={66} width={92} height={110} />
    </ExitDoor>
    {/* Its chains cover all of the door that the hook can meet. */}
    <Buried name="CC_nodeLock" picture="2d/map093/lock" x={DOOR.x} y={DOOR.y + 66} />
  </node>
);

export const map093 = (
  <Level name="map093" place="desert">
    <Title text="黄金矿工" x={120} y={236} />
    <Ground y={TOP} depth={520} />
    <node y={TOP - 34} width={2 * FAR} height={580} anchorY={1}>
      <Sprite path="2d/map093/strata" type="tiled" />
    </node>
    <Prop picture="2d/map093/fossils" x={-410} y={-70}>
      <Retort line={'挖我干嘛？\n我又不值钱'} />
    </Prop>
    <Prop picture="2d/map093/fossils" x={430} y={-60} />
    <Prop picture="2d/map093/cart" x={420} y={TOP}>
      <Retort line={'我只运金子，\n不运人'} />
    </Prop>
    <Plant kind="cactus" x={-240} y={TOP} />
    <Prop picture="2d/map093/chamber" x={DOOR.x} y={DOOR.y - 11} />
    <Picture name="CC_nodeDong" path="2d/map093/hole" {...HOLE}>
      <Lively sway={40} breathe={0.04} />
    </Picture>
    <node name="CC_nodePaiPaiArea" {...HOLE} width={84} height={90} />
    <Field />
    <Picture name="winch" path="2d/map093/winch" y={TOP} anchorX={132 / 190} anchorY={26 / 130}>
      <AnswersTry />
    </Picture>
    <node name="CC_nodeRolePos" x={-90} y={TOP + 20} />
    <Trigger name="station" x={-100} y={TOP + 200} height={400} count={1} />
    <node name="CC_nodeItemParent" y={TOP} />
    <Line x={0} y={TOP + 24} rope={{ path: '2d/map093/rope', width: 8 }}>
      <Picture name="CC_nodeGou" path="2d/map093/claw" anchorY={0.9}>
        <AnswersTry />
      </Picture>
      <node name="CC_nodeGou1" y={-112}>
        <Picture name="CC_nodeDZ" path="2d/map093/seat" y={-8} anchorY={0} active={false} />
      </node>
    </Line>
    <Figure name="CC_nodeMonster" who="monster" animation="jump02" facesLeft active={false} />
    <HookButton text="放钩" />
    <Hero x={-340} y={TOP} />
    <Lodger />
  </Level>
);
