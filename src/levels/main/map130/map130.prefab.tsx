import { BoxCollider, RigidBody, ref } from '@/engine';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Plant,
  Prop,
  Retort,
  Title,
} from '@/level/kit';
import { Campfire, LooseFire } from '@/level/kit/fire';
import { Shaking } from './Shaking';

const TREE_X = -10;
const FIRE_X = -235;
const DOOR_X = 425;

/** Tells by `map3` of all that touches it. */
const Flammable = ({ width, height }: { width: number; height: number }) => (
  <>
    <RigidBody type="static" />
    <BoxCollider width={width} height={height} offsetY={height / 2} sensor />
    <GameBodyMsg3 msgId={GameMsgIds.map3} />
  </>
);

/** The dumpling sits behind the crown, and only its feet and its sash show. */
const Tree = () => (
  <node name="CC_nodeShuJing" x={TREE_X} y={GROUND_Y - 3} width={240} height={300} anchorY={0}>
    <Flammable width={40} height={120} />
    <Shaking nodeLeaves={ref('CC_nodeLeaves')} />
    <Picture name="CC_nodeKill" path="2d/map130/burnt" anchorY={0} active={false} />
    <node name="CC_nodeShu">
      <Picture path="2d/map130/trunk" anchorY={0}>
        <AnswersTry />
      </Picture>
      <Picture name="CC_nodeSmall" path="2d/map130/crownThin" y={225}>
        <AnswersTry />
      </Picture>
    </node>
    <node name="CC_nodeZongZi" x={92} y={108} width={70} height={88} anchorY={0}>
      <Flammable width={36} height={70} />
      <Figure name="CC_nodeZongZiSpine" who="dumpling" y={0} facesLeft>
        <Retort line={'粽子怕冷，\n不怕痒'} by={ref('CC_nodeZongZi')} />
      </Figure>
    </node>
    <Picture name="CC_nodeBig" path="2d/map130/crown" y={222}>
      <Lively breathe={0.008} />
    </Picture>
  </node>
);

const Pile = () => (
  <node name="CC_nodeMoreYeZi" x={TREE_X} y={GROUND_Y - 4} active={false}>
    <Flammable width={120} height={30} />
    <Picture name="burnt" path="2d/map130/ash" anchorY={0} active={false} />
    <Picture name="leaves" path="2d/map130/pile" anchorY={0}>
      <AnswersTry />
      <Retort line="碎叶子裹不住我" by={ref('CC_nodeRole')} />
    </Picture>
  </node>
);

export const map130 = (
  <Level name="map130" place="forest">
    <Title text="非粽勿扰" x={-300} y={150} />
    <Ground />
    <Plant kind="bushBerries" x={570} />
    <Prop picture="mushroom" x={325}>
      <Retort line={'我是蘑菇，\n也进不去'} />
    </Prop>
    <Tree />
    <Pile />
    <ExitDoor x={DOOR_X} msgId={GameMsgIds.map1} />
    <Prop name="CC_nodePlaque" picture="2d/map130/plaque" x={DOOR_X} y={GROUND_Y + 144} />
    <node name="CC_nodePos">
      <Picture name="CC_nodeLeaves" path="2d/map130/leaf" active={false} />
    </node>
    <node name="CC_nodeZongYe" width={130} height={56} anchorY={0} active={false}>
      <Picture path="2d/map130/wrap" y={-4} anchorY={0} scale={0.85}>
        <Lively breathe={0.04} period={1} />
      </Picture>
    </node>
    <Campfire name="CC_nodeGouHuo" x={FIRE_X} lit={false}>
      <LooseFire gravityScale={1} />
    </Campfire>
    <Picture
      name="CC_nodeStick"
      path="2d/game/fire/stick"
      x={FIRE_X}
      y={GROUND_Y + 18}
      anchorY={0}
      scale={0.75}
    />
    <Hero x={-380} />
    <ActionButton name="CC_buttonOpen" text="穿上" />
    <LastWord line={'没了粽叶，\n我成饭团了！'} by={ref('CC_nodeZongZi')} how={{ toThe: 'left' }} />
  </Level>
);
