/*
 * Lays out the farm that map112 runs: door, seed box and neighbour on the left, ten plots to the
 * right, and the score on top. Seed, burst melon and melon plant are hidden templates which Field
 * copies, and the copies land beside them under the same parent. Melon, Field and the level look
 * up children and labels by name, so the names here are part of how they work.
 */
import {
  BoxCollider,
  color,
  Label,
  ProgressBar,
  RigidBody,
  ref,
  ScreenFixed,
  Sprite,
} from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  BubblePanel,
  BumpBlock,
  CameraFollow,
  CardView,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  Level,
  Picture,
  Plant,
  Prop,
  Retort,
  ScriptDoor,
  TITLE_EDGE,
  Title,
  Trigger,
  Walls,
} from '@/level/kit';
import { edges, INK } from '@/shell/kit/pieces';
import { Field } from './Field';
import { Melon } from './Melon';
import { MelonsAndSeeds } from './map112.aside';

const DOOR_X = -435;
const NEIGHBOUR_X = -295;
const BOX = { x: -50, y: 50 };
/**
 * Ten plots from x 40 to 958. Steps of 102 leave room between melons, whose nodes are 84 wide.
 */
const PLOTS = Array.from({ length: 10 }, (_, i) => 40 + 102 * i);
/**
 * Height of a melon. The plant's origin is in its middle, so it sits half of this above the ground
 * and its pictures start half of it below the origin.
 */
const MELON = 62;
/** Behind the plots. */
const FENCE = Array.from({ length: 9 }, (_, i) => 88 + 128 * i);

/**
 * Melon finds the bar by the name progressBar, fills it anew in each stage and then removes the
 * whole node.
 */
const Bar = () => (
  <node name="progressBar" y={-58} width={72} height={16} color={INK}>
    <Sprite path="2d/ui/common/singleColor" />
    <node width={66} height={10} color={color('#8ee06c')}>
      <Sprite path="2d/ui/common/singleColor" type="filled" sizeMode="custom" />
      <ProgressBar />
    </node>
  </node>
);

/**
 * The template starts as a static sensor, so the hero walks through a growing plant; ripening
 * makes the body dynamic and solid, and only then does gravityScale matter. Touches are reported
 * from the start, and the level ignores them until the melon is ripe. Melon looks up state1 to
 * state4 and leaf by name.
 */
const MelonPlant = () => (
  <node name="CC_nodeGua" y={GROUND_Y + MELON / 2} width={84} height={MELON} active={false}>
    <RigidBody type="static" gravityScale={3} fixedRotation />
    <BoxCollider width={54} height={MELON} sensor />
    <GameBodyMsg msgId={GameMsgIds.map3} />
    <Melon />
    <AnswersTry />
    {[1, 2, 3].map((stage) => (
      <Picture
        name={`state${stage}`}
        path={`2d/map112/stage${stage}`}
        y={-MELON / 2}
        anchorY={0}
        active={false}
      />
    ))}
    <node name="state4" y={-MELON / 2} active={false}>
      <Picture name="leaf" path="2d/map112/leaves" anchorY={0} />
      <Picture path="2d/map112/melon" anchorY={0} />
    </node>
    <Bar />
  </node>
);

/**
 * The label beside the box is empty until the level writes the remaining wait into it.
 */
const SeedBox = () => (
  <>
    <BumpBlock name="CC_nodeBox" {...BOX} />
    <Picture path="2d/game/garden/seedBag" x={BOX.x} y={BOX.y + 30} anchorY={0} scale={0.75}>
      <AnswersTry />
    </Picture>
    <node name="CC_labelTime" x={BOX.x + 88} y={BOX.y}>
      <Label text="" fontSize={30} outlineWidth={3} outlineColor={TITLE_EDGE} />
    </node>
  </>
);

/**
 * The 10 in the bubble must match WANTED in map112.ts: the level first rewrites it when a melon
 * arrives, and then to 9.
 */
const Neighbour = () => (
  <>
    <Figure name="CC_nodeNpc" who="neighbour" x={NEIGHBOUR_X} />
    <BubblePanel
      name="CC_nodeBubble"
      x={NEIGHBOUR_X + 30}
      y={40}
      width={160}
      height={80}
      tail={-22}
    >
      <Picture path="2d/map112/melon" x={-36} y={4} scale={0.8}>
        <AnswersTry />
      </Picture>
      <node name="CC_labelWord" x={34} y={2} color={INK}>
        <Label text="10" fontSize={42} />
      </node>
    </BubblePanel>
  </>
);

const Words = ({ name = 'caption', text = '', x = 0, tint = INK }) => (
  <node name={name} x={x} color={tint}>
    <Label text={text} fontSize={25} />
  </node>
);

/**
 * One sentence cut into five labels, so that the level can rewrite the two red numbers alone. The
 * x values are set by hand and don't move when a number gets longer.
 */
const Score = () => (
  <node name="CC_nodeScore" x={-20} y={243} width={480} height={46} zIndex={800}>
    <ScreenFixed />
    <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
    <Words text="收获" x={-192} />
    <Words name="CC_labelCount" text="0" x={-138} tint={color('#d9483b')} />
    <Words text="个，超过了" x={-48} />
    <Words name="CC_labelPercent" text="0" x={44} tint={color('#d9483b')} />
    <Words text="% 的种瓜人" x={140} />
  </node>
);

/**
 * Field takes the children of CC_nodeField as its plots, so nothing else may go in there, and
 * their order counts: the first seed goes to one of the first five, x 40 to 448. Two doors stand
 * at DOOR_X. The neighbour leaves through the first, and the key that she drops fits it and leads
 * to the exit door, which is hidden until then.
 */
export const map112 = (
  <Level name="map112" place="farm" mirrored open entry={false} cat={false}>
    <Title text="粒粒皆辛苦" x={-190} y={165} fontSize={46} />
    <CameraFollow max={640} />
    <Walls start={-490} end={1130} />
    <Ground name="CC_nodeGroud" to={1700} />
    <Plant kind="bush" x={-555} />
    <Plant kind="tree" x={1180} />
    <Prop picture="2d/map112/shed" x={300} y={GROUND_Y + 30} />
    <Picture path="2d/map112/burst" x={340} y={GROUND_Y + 150} scale={0.8}>
      <AnswersTry />
      <Retort line={'谁摔的？\n籽儿蹦了一地'} by={ref('CC_nodeRole')} />
    </Picture>
    {FENCE.map((x) => (
      <Prop picture="fence" x={x} />
    ))}
    <ScriptDoor name="CC_nodeDoorFalse" x={DOOR_X}>
      <node name="posEnd" x={26} y={50} />
    </ScriptDoor>
    <ExitDoor x={DOOR_X} active={false} />
    <node name="CC_nodeField">
      <Field
        nodeSeed={ref('CC_nodeSeed')}
        nodeGua={ref('CC_nodeGua')}
        nodeGuaBad={ref('CC_nodeGuaBad')}
      />
      {PLOTS.map((x, i) => (
        <Picture name={`CC_nodePos${i + 1}`} path="2d/map112/plot" x={x} y={GROUND_Y} />
      ))}
    </node>
    <SeedBox />
    <Neighbour />
    <Key
      active={false}
      fits={{ lock: 'posEnd', locked: 'CC_nodeDoorFalse', open: 'CC_nodeDoorEnd' }}
    />
    <node name="CC_nodeSeedParent">
      <Picture name="CC_nodeGuaBad" path="2d/map112/burst" y={GROUND_Y + 22} active={false} />
      <Trigger name="CC_nodeSeed" width={24} height={30} msgId={GameMsgIds.map2} active={false}>
        <node y={4} width={56} height={56}>
          <Picture path="2d/map112/seed" />
          <AnswersTry />
        </node>
      </Trigger>
    </node>
    <node name="CC_nodeGuaParent">
      <MelonPlant />
    </node>
    <MelonsAndSeeds />
    <Hero x={-180} />
    <Score />
    <CardView above={90} width={660} />
  </Level>
);
