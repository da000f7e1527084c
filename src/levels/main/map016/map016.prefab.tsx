import { BoxCollider, type PrefabChild, RigidBody, ref } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsgBottom } from '@/level/components/GameBodyMsgBottom';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  ExitDoor,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Plant,
  Retort,
  Trigger,
} from '@/level/kit';
import { Bird, SLAB_HEIGHT, Slab } from '@/sets/mirage';
import { Camel } from './map016.aside';

const GORGE = { from: -40, to: 320 };
const MIDDLE = (GORGE.from + GORGE.to) / 2;
/** Of the stones' surfaces: the hero walks under them, and can just jump onto them. */
const STONES_Y = 14;

interface StoneProps {
  name: string;
  x: number;
  width: number;
  children?: PrefabChild;
}

/** Nothing is to be seen of it until the hero touches it. */
const UnseenStone = ({ name, x, width, children }: StoneProps) => (
  <node
    name={name}
    x={x}
    y={STONES_Y}
    width={width}
    height={SLAB_HEIGHT}
    anchorY={1}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <node name="spr1" />
    <Slab name="spr2" active={false} width={width} />
    <GameBodyMsg msgId={GameMsgIds.map2} count={1} />
    {children}
  </node>
);

export const map016 = (
  <Level name="map016" title="虽然看不见，但是确实有" place="desert">
    <Ground to={GORGE.from} />
    <Ground from={GORGE.to} />
    <Plant kind="cactus" x={-480} scale={0.8} retort={['我可是真的，\n不信你摸', '你还真摸啊……']} />
    <node name="CC_nodeMirage" x={MIDDLE} y={-96}>
      <Picture path="2d/game/mirage/bridge" opacity={215}>
        <AnswersTry />
        <Retort line="摸不着……" by={ref('CC_nodeRole')} />
        <Lively breathe={0.04} sway={0.5} period={1.6} />
      </Picture>
    </node>
    <Camel x={GORGE.from - 60} />
    <Trigger x={MIDDLE} y={-160} width={300} height={40} msgId={GameMsgIds.map3} count={1} />
    <ExitDoor x={415}>
      <Retort line={'我看得见，\n也确实有~'} />
    </ExitDoor>
    <UnseenStone name="box" x={-100} width={90}>
      <GameBodyMsgBottom msgId={GameMsgIds.map1} count={1} />
      <Picture name="CC_nodeCoin" path="2d/ui/map/b06" active={false} />
    </UnseenStone>
    <UnseenStone name="groudHide" x={110} width={110} />
    <Bird x={-68} y={STONES_Y} />
    <Hero x={-330} />
  </Level>
);
