import { BoxCollider, RigidBody, ref } from '@/engine';
import { GameDrag } from '@/level/components/GameDrag';
import { GameWaterMaker } from '@/level/components/GameWaterMaker';
import { LetPenPass } from '@/level/components/LetPenPass';
import {
  AnswersTry,
  ExitDoor,
  Ground,
  LetHeroPass,
  Lively,
  Picture,
  Pit,
  Prop,
  Retort,
  Sea,
} from '@/level/kit';
import { Hint, LineStage, OwnSurface, Post, Walker } from '@/stages/line/kit';
import { ClearOfBridges } from './ClearOfBridges';
import { TurnedOff } from './map3028.aside';
import { Under } from './Under';

const BANK = -75;
const POOL = { from: -170, to: 190, x: 10, width: 360, y: -235 };
const TARGET = 'nodePoolWater';
const TAP = { x: 308, y: 112 };
/** Where the gutter leads the water into the pool. */
const UNDER_THE_TAP = { x: 235, y: 20 };

const Pool = () => (
  <Sea x={POOL.x} y={POOL.y} width={POOL.width + 40}>
    <ExitDoor x={80} y={10}>
      <Prop picture="2d/map3028/raft" y={-22} />
    </ExitDoor>
    <node name={TARGET} width={POOL.width} height={30} anchorY={1}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <LetPenPass />
    </node>
  </Sea>
);

/** No line gets stuck between the banks as a way down to the door: it slides into the water. */
const SlickWall = () => (
  <node x={POOL.to} y={BANK - 12} width={6} height={400} anchorX={1} anchorY={1}>
    <RigidBody type="static" />
    <BoxCollider friction={0} />
  </node>
);

interface FarawayProps {
  x: number;
  y: number;
  width: number;
  height: number;
  line: string;
}

/** A building of the backdrop, which has a word to say. */
const Faraway = ({ line, ...place }: FarawayProps) => (
  <node {...place}>
    <AnswersTry />
    <Retort line={line} />
  </node>
);

/** A tap turns it on and off. */
const Tap = () => (
  <node name="warerMaker" {...TAP} width={100} height={90}>
    <Picture path="2d/game/common/tap" />
    <Picture path="2d/game/common/drop" x={-26} y={-46}>
      <Lively bob={4} period={1} />
    </Picture>
    <GameWaterMaker
      targetNodeName={TARGET}
      initPos={{ x: -26, y: -34 }}
      childIndex={99}
      seep={0.2}
    />
  </node>
);

/** On them the gutter stands wherever it is put. They go before all that hides their feet. */
const GutterStilts = () => (
  <node name="stilts">
    {[-80, 80].map((x) => (
      <Post x={x} from={-500} to={x / 4} />
    ))}
    <Under thing={ref('gutter')} />
  </node>
);

/** It lies about, with one end on a crate, for anybody to carry off by its handle. */
const Gutter = () => (
  <node name="gutter" x={-392} y={BANK + 40} width={240} height={80}>
    <node angle={14} width={240} height={16}>
      <RigidBody type="static" />
      <BoxCollider friction={0} />
      <LetHeroPass />
      <Picture path="2d/map3028/gutter" />
    </node>
    <GameDrag />
    <ClearOfBridges bank={BANK - 2} over={BANK + 50} pool={POOL.from} />
  </node>
);

export const map3028 = (
  <LineStage name="map3028" title="进门就过关了！" place="farm" pits={false} cat={[-360, BANK]}>
    <Faraway x={-437} y={80} width={104} height={120} line="我只管吹风，不管水~" />
    <Faraway x={-32} y={-50} width={120} height={70} line="我只存粮，不存水~" />
    <Pit from={POOL.from} to={POOL.to} y={BANK} />
    <GutterStilts />
    <Pool />
    <Prop picture="2d/map3028/tower" x={410} y={BANK - 56} />
    <Prop picture="crateSmall" x={-312} y={BANK} />
    <SlickWall />
    <Ground name="CC_nodeGroud" to={POOL.from} y={BANK} />
    <Ground
      from={POOL.to}
      y={BANK}
      bends={[
        [250, 0],
        [700, -80],
      ]}
    />
    <OwnSurface />
    <Tap />
    <Gutter />
    <Walker x={-236} y={BANK} />
    <TurnedOff />
    <Hint
      first={[
        [-196, BANK + 26],
        [236, BANK + 26],
      ]}
    >
      <Picture path="2d/map3028/gutter" {...UNDER_THE_TAP} angle={14} />
      <Picture path="2d/ui/common/hand" x={TAP.x + 20} y={TAP.y - 6} scale={0.9} />
    </Hint>
  </LineStage>
);
