import { BoxCollider, color, type PrefabChild, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  BumpBlock,
  Cat,
  ENTRY_HEIGHT,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Lively,
  Picture,
  Plant,
  Prop,
  Retort,
  StaysInSight,
  Title,
} from '@/level/kit';
import { Bird, SLAB_HEIGHT, Slab } from '@/sets/mirage';
import { MirrorLevel } from '@/stages/mirror/kit';
import { Lurks } from './Lurker';

/** Behind the hero, where he has come from. */
const GLASS_X = -452;
/** Low enough for the door to stand clear of the buttons. */
const MESA = { from: 400, y: 0 };
const BRIDGE = { x: 270, y: -30, width: 190 };
const NIGHT = color('#160f45');
const STARS = [
  [-560, 170],
  [-290, 120],
  [-190, 40],
  [40, 130],
  [170, 90],
  [300, 150],
  [580, 230],
  [-60, 320],
];

interface FootingProps {
  name: string;
  x: number;
  y: number;
  width: number;
  opacity?: number;
  children?: PrefabChild;
}

const Footing = ({ children, ...box }: FootingProps) => (
  <node {...box} height={SLAB_HEIGHT} anchorY={1} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    {children ?? <Slab width={box.width} />}
  </node>
);

const NightSky = () => (
  <>
    <Picture
      path="2d/ui/common/singleColor"
      width={4000}
      height={4000}
      color={NIGHT}
      opacity={175}
    />
    {STARS.map(([x, y]) => (
      <Picture path="2d/game/effect/spark" x={x} y={y} scale={0.6}>
        <Lively breathe={0.3} period={1.8} />
      </Picture>
    ))}
  </>
);

export const map518 = (
  <MirrorLevel name="map518" place="desert" entry={false} cat={false}>
    <Prop name="CC_nodeGlass" picture="2d/game/mirror/lookingGlass" x={GLASS_X} />
    <Cat x={GLASS_X} y={GROUND_Y + ENTRY_HEIGHT} />
    <node name="CC_nodeWorld2">
      <NightSky />
      {/* Over the stone of the day, high enough not to stop who leaps there. */}
      <BumpBlock name="block" x={10} y={130}>
        <StaysInSight />
      </BumpBlock>
      {/* A full leap from the edge flies over it; who knows of it just steps down. */}
      <Footing name="nightStone" x={-180} y={-150} width={90} />
      {/* From night to night there is one more to be found. */}
      <Lurks
        x={-70}
        y={0}
        night={1}
        who="owl"
        lines={['咕？谁关的灯？\n干得漂亮！', '我替你看过了：\n那只鸟真没飞']}
        byDay={'呼噜……\n白天当我不在'}
      />
      <Lurks
        x={150}
        y={10}
        night={2}
        who="fox"
        lines={['嘘！我在捉迷藏，\n躲三年了', '没人来找，\n我是不是赢了？']}
        byDay={'看不见我！\n看不见我！'}
      />
      <Lurks
        x={20}
        y={-236}
        night={3}
        lines={['谁说是眼睛？\n我俩是萤火虫！', '坑底不好玩，\n你可别下来']}
        byDay={'天亮了，\n我俩省点电'}
      />
    </node>
    <node name="CC_nodeWorld1">
      <Footing name="dayStone" x={95} y={-110} width={130} />
    </node>
    {/* Of neither world: only the bird knows. */}
    <Footing name="bridge" {...BRIDGE} opacity={0}>
      <Picture path="2d/game/mirage/bridge" y={14} width={BRIDGE.width} height={80}>
        <StaysInSight />
      </Picture>
    </Footing>
    <Title text="虽然看不见，但是确实有" x={-10} y={200} fontSize={46} />
    <Ground to={-270} />
    <Ground name="mesa" {...MESA} depth={560} />
    <Plant kind="cactus" x={560} y={MESA.y} scale={0.8} />
    <ExitDoor x={452} y={MESA.y}>
      <Retort line={['看得见，\n也确实有！', '别敲了，进来呀~']} />
    </ExitDoor>
    <Bird x={BRIDGE.x} y={BRIDGE.y} />
    {/* Clear of what is said at the looking glass. */}
    <node name="CC_nodeBox" x={-200} y={108} width={90} height={90}>
      <Picture path="2d/map518/box">
        <Lively bob={4} sway={3} />
      </Picture>
    </node>
    <Hero x={-335} />
  </MirrorLevel>
);
