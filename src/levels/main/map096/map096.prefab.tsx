/*
 * Lays out a level on two floors: the surface, broken by a well and a shaft, and a cellar below
 * with the real exit. Both gaps are described once, and pits, ground, lid, ladder and triggers
 * take their places from those constants, so that they stay aligned. Triggers and switches report
 * to map096, which moves the named nodes; the Operator aside speaks through `voice` and
 * `operator`.
 */
import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameDragVertical } from '@/level/components/GameDragVertical';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ExitDoor,
  FalseDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Pit,
  Prop,
  Retort,
  Sea,
  Sign,
  Title,
  Trigger,
} from '@/level/kit';
import { Geyser } from '@/sets/geyser';
import { Saucer, Spring, Switch } from './machines';
import { Operator } from './map096.aside';

/**
 * The ground at its bottom gets a depth of CRUST + bottom - GROUND_Y, which puts its underside at
 * GROUND_Y - CRUST, level with that of the ground beside it.
 */
const WELL = { x: -200, width: 120, bottom: -340 };
/**
 * The lid takes the same x and width and so closes the gap exactly.
 */
const SHAFT = { x: 255, width: 150 };
/** Height of the block that closes the shaft. */
const LID = 96;
/** Pixels of ground above the cellar, and the height of its floor. */
const CRUST = 460;
/**
 * The 768 has to match CELLAR in map096.ts, by which the camera goes down, and the y of the cave
 * background.
 */
const FLOOR = GROUND_Y - 768;
const LADDER_TOP = GROUND_Y - 22;

/**
 * Turns a middle and a width into the two edges that Pit and Ground want: the well becomes -260 to
 * -140, the shaft 180 to 330.
 */
const edgesOf = ({ x, width }: typeof SHAFT) => ({ from: x - width / 2, to: x + width / 2 });
const [well, shaft] = [edgesOf(WELL), edgesOf(SHAFT)];

/** Hangs on a rope, above the screen. */
const Lure = () => (
  <FalseDoor name="CC_nodeDoorFalse" look="doorWood" x={WELL.x} y={400}>
    <node y={134} width={8} height={320} anchorY={0}>
      <Sprite path="2d/game/common/rope" type="tiled" />
    </node>
  </FalseDoor>
);

/** It is also pulled by the switch that stands on it. */
const Lid = () => (
  <node
    name="CC_nodeGround2"
    x={SHAFT.x}
    y={GROUND_Y}
    width={SHAFT.width}
    height={LID + 40}
    anchorY={LID / (LID + 40)}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider width={SHAFT.width} height={LID} offsetY={-LID / 2} friction={0.6} />
    <Picture path="2d/map096/plug" anchorY={1} />
    <GameDragVertical from={GROUND_Y} to={100} />
  </node>
);

/**
 * The trigger spans the whole shaft high above the floor, so he can't miss it and the camera sets
 * off while he still falls. Without its message neither the camera nor his lower limit would
 * follow him down.
 */
const Cellar = () => (
  <>
    <Picture path="2d/game/bg/cave" y={-768} zIndex={-85} />
    <Picture path="2d/map096/glow" x={SHAFT.x} y={GROUND_Y - 40} anchorY={1} />
    <node x={SHAFT.x} y={LADDER_TOP} width={56} height={LADDER_TOP - FLOOR} anchorY={1}>
      <Sprite path="2d/game/common/ladder" type="tiled" />
    </node>
    <Trigger x={SHAFT.x} y={-290} width={SHAFT.width} height={40} msgId={GameMsgIds.bodyFall} />
    <Ground y={FLOOR} place="cave" />
    <Prop picture="chestOpen" x={420} y={FLOOR} />
    <Prop picture="barrel" x={-450} y={FLOOR} />
    <Prop picture="2d/map096/console" x={-60} y={FLOOR - 4} />
    <Figure name="operator" who="monster" x={105} y={FLOOR} scale={1.15} facesLeft />
    <ExitDoor x={-300} y={FLOOR} />
  </>
);

/**
 * Bombs explode only on CC_nodeGround1 to 3. The saucers move straight up and down, so their x
 * decides where each bomb lands: 45 and 157 lie over the first piece, 270 over the lid and 390
 * over the third. A saucer moved left of the well would have none of them beneath it.
 */
export const map096 = (
  <Level name="map096" place="space" pits={false} entry={false}>
    <Title text="危险按钮下的秘密" x={70} y={178} fontSize={46} />
    <Pit {...well} />
    <Pit {...shaft} />
    <Cellar />
    <Sea x={WELL.x} y={GROUND_Y - 60} width={WELL.width} />
    <Ground
      from={well.from}
      to={well.to}
      y={WELL.bottom}
      depth={CRUST + WELL.bottom - GROUND_Y}
      flush
    />
    <Ground to={well.from} depth={CRUST} />
    <Ground name="CC_nodeGround1" from={well.to} to={shaft.from} depth={CRUST} />
    <Ground name="CC_nodeGround3" from={shaft.to} depth={CRUST} />
    <Sign x={368} look="signDanger" />
    <Prop name="cannon" picture="2d/map096/cannon" x={458}>
      <Retort line={'别站我前面……\n算了，站吧'} />
    </Prop>
    <Lure />
    <Geyser x={WELL.x} width={WELL.width + 16} />
    <Trigger x={WELL.x} y={170} width={90} height={60} msgId={GameMsgIds.map3} />
    <Spring x={-15} />
    <Switch number={1} x={-340} tint="#6cd07a" />
    <Switch number={2} x={100} tint="#4a9be8" />
    <Switch number={3} x={SHAFT.x} tint="#f0524f" base="2d/map096/switchDanger" />
    <Lid />
    {/* Somebody speaks whose head is just under the red switch. */}
    <node name="voice" x={SHAFT.x} y={GROUND_Y - 54} />
    {[45, 157, SHAFT.x + 15, 390].map((x, i) => (
      <Saucer number={i + 1} x={x} />
    ))}
    <Hero x={-445} />
    <Operator />
    <node name="CC_nodeBlockParent" y={GROUND_Y + 93} />
  </Level>
);
