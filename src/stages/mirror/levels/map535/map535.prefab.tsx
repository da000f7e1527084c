import {
  BoxCollider,
  color,
  type PrefabChild,
  ProgressBar,
  RigidBody,
  ref,
  Sprite,
} from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  Afloat,
  AnswersTry,
  CardView,
  Cat,
  Drift,
  ExitDoor,
  FlipBook,
  Ground,
  Hero,
  Lively,
  Picture,
  Prop,
  Retort,
  Title,
  Walls,
} from '@/level/kit';
import { Float, Kelp, Ocean } from '@/sets/swim';
import { MirrorLevel } from '@/stages/mirror/kit';
import { WantsHome } from './map535.aside';

/** Before the flood. */
const SURFACE = 10;
const BED = -250;
const BAY = 512;
/** Where he has to stop, all of him in sight. */
const SHORE = BAY - 30;
/** Two lanes, each open at one end. The way around them is longer than his breath. */
const POSTS = [
  { x: -470, y: 62 },
  { x: 230, y: 62 },
  { x: -110, y: -112 },
  { x: 470, y: -112 },
];

/** Drifts out on the right, and comes back on the left. */
const Adrift = ({ name, x, children }: { name?: string; x: number; children?: PrefabChild }) => (
  <node name={name} x={x} width={96} height={110} anchorY={0.2}>
    <Drift speed={30} far={BAY + 50} />
    {children}
  </node>
);

const Pump = ({ x }: { x: number }) => (
  <Adrift name="CC_nodeQt" x={x}>
    <node name="CC_nodeQtState1">
      <Afloat />
      <Picture path="2d/map535/pumpHandle" x={7} y={60} />
      <Picture path="2d/map535/pump" y={40} />
      <Picture path="2d/map535/raft" />
    </node>
    <node name="CC_nodeQtState3" active={false}>
      <node x={7} y={14}>
        <Picture name="CC_nodeQtGan" path="2d/map535/pumpHandle" />
      </node>
      <Picture path="2d/map535/pump" />
    </node>
  </Adrift>
);

const Shark = () => (
  <node name="CC_nodeShark" active={false}>
    <RigidBody type="static" />
    <BoxCollider width={130} height={28} offsetY={-4} sensor />
    <GameBodyMsg msgId={GameMsgIds.dead} count={1} />
    <node>
      <FlipBook />
      {[1, 2].map((look) => (
        <Picture path={`2d/map535/shark${look}`}>
          <AnswersTry />
          <Retort line={'巡逻呢，\n别挡道！'} />
        </Picture>
      ))}
    </node>
  </node>
);

const OxygenBar = () => (
  <node name="CC_progressBar" y={35} zIndex={1} active={false}>
    <Picture path="2d/game/common/chargeBar" scale={1.2} />
    <node y={-33} width={12} height={66} anchorY={0} color={color('#8ef0ff')}>
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
      <ProgressBar vertical />
    </node>
  </node>
);

export const map535 = (
  <MirrorLevel name="map535" place="sea" entry={false} cat={false} open>
    <Walls start={-SHORE} end={SHORE} />
    <Title text="潜泳" y={235} />
    <Picture path="2d/game/ocean/fish" x={-120} y={-50}>
      <Lively bob={8} sway={3} />
      <AnswersTry />
      <Retort line={'下来玩呀~'} />
    </Picture>
    <Kelp x={-130} y={BED} scale={0.7} />
    <Kelp x={170} y={BED} />
    <Ground y={BED} place="underwater" />
    <Prop picture="2d/game/ocean/coral" x={20} y={BED} />
    <ExitDoor x={320} y={BED}>
      <Retort line={'只会往上跳，\n怎么往下潜？'} by={ref('CC_nodeRole')} />
    </ExitDoor>
    <Ocean y={SURFACE}>
      <Adrift x={-60}>
        <Float kind="duck" x={0} retort={'嘎？潜泳？\n我只会浮'}>
          <Cat x={-4} y={34} />
        </Float>
      </Adrift>
      <Adrift x={260}>
        <Float kind="buoy" x={0} retort={'深水区！\n……现在还不深'} />
      </Adrift>
      <Pump x={-470} />
    </Ocean>
    {POSTS.map((post, i) => (
      <node name={`CC_nodeSharkPos${i + 1}`} {...post} />
    ))}
    <node name="CC_nodeSharks">
      <Shark />
    </node>
    {[-1, 1].map((side) => (
      <Picture
        path="2d/map535/reef"
        x={side * (BAY - 8)}
        y={-120}
        anchorX={0}
        scaleX={side}
        scaleY={1.2}
      />
    ))}
    <OxygenBar />
    <Hero x={-280} y={500} />
    <WantsHome />
    <CardView />
  </MirrorLevel>
);
