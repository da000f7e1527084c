/*
 * Lays out a shore with two locked doors: one on wheels, which can be pushed over the cliff, and
 * the exit at the right. Two blue doors make the way back: door1, which takes the place of the
 * wheeled door once that is unlocked, and the one near the hero's start. Both keys lie inactive in
 * the scene until the map049 class puts one of them where the crate broke.
 */
import {
  BoxCollider,
  color,
  Label,
  type PrefabChild,
  RigidBody,
  ref,
  Skeleton,
  Sprite,
} from '@/engine';
import { NodeGroup } from '@/framework';
import { GameDoor } from '@/level/components/GameDoor';
import { GamePushForward } from '@/level/components/GamePushForward';
import {
  AnswersTry,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  Level,
  Lively,
  LockedExit,
  Picture,
  Prop,
  Retort,
  Sea,
  SmashCrate,
  StaysInSight,
  Trigger,
} from '@/level/kit';
import { ComesBack } from './map049.aside';

/**
 * The ground starts here. The door on wheels stands at x = -220 and so has 170 px to go before it
 * counts as gone.
 */
const CLIFF = -390;
/**
 * Shared by the sign and the locked exit, so that the sign stays above its door when the exit is
 * moved.
 */
const EXIT_X = 420;
/** Between shore and horizon. */
const OUT_AT_SEA = -95;

/** The first of the two locked doors. */
const DoorOnWheels = ({ x }: { x: number }) => (
  <node
    name="CC_nodeDoorFalse1"
    x={x}
    y={GROUND_Y}
    width={112}
    height={146}
    anchorY={0}
    group={NodeGroup.platform}
  >
    <RigidBody gravityScale={3} fixedRotation />
    <BoxCollider width={96} height={140} offsetY={70} density={0.5} friction={0.5} />
    <Sprite path="2d/map049/doorOnWheels" />
    <GamePushForward />
    <AnswersTry />
    <Retort line={'它有轮子，\n可手指推不动'} by={ref('CC_nodeRole')} />
    <node name="posEnd1" x={21} y={56} />
  </node>
);

/** The blue door once it is unlocked, and the blue door to which it leads. */
const BlueLeaf = ({ name, children }: { name: string; children?: PrefabChild }) => (
  <node name={name} width={104} height={138} anchorY={0}>
    <Skeleton path="skeleton/menBlue" animation="idle" />
    <GameDoor />
    <AnswersTry />
    {children}
  </node>
);

/**
 * Stands at x = 215 as the crate does, so the hint is read beside the thing that holds the key.
 * Which lock is the leftmost changes once the door on wheels has gone overboard.
 */
const Notice = () => (
  <Prop picture="2d/map049/notice" x={215}>
    <node y={146} color={color('#2b2340')}>
      <Label text={'箱子里的钥匙\n只开最左边的锁'} fontSize={26} lineHeight={32} />
      <StaysInSight />
    </node>
    <Retort line={['白纸黑字：\n最左边的锁', '至于哪扇在最左，\n可没写死']} />
  </Prop>
);

/**
 * Inactive nodes wait for their cue: doorAfloat for the win, door1 for the silver key, and the
 * keys for the crate.
 */
export const map049 = (
  <Level name="map049" title="紧急出口" place="coast" mirrored entry={false} cat={false}>
    <Sea y={GROUND_Y - 28} />
    <Ground name="CC_nodeGroud" from={CLIFF} />
    <node name="doorAfloat" x={-72} y={OUT_AT_SEA} scale={0.62} active={false}>
      <Picture path="2d/map049/doorAfloat" anchorY={0}>
        <Lively sway={5} bob={4} period={1.6} />
      </Picture>
    </node>
    <Notice />
    <Prop picture="2d/map049/exitSign" x={EXIT_X} y={GROUND_Y + 135}>
      <Retort line="紧急也得先找钥匙" />
    </Prop>
    <LockedExit x={EXIT_X} />
    <node name="CC_nodeDoorBegin" x={-30} y={GROUND_Y}>
      <BlueLeaf name="CC_nodeDoorBeginSpine">
        {/* Beside the hero's head, or it would seem to be his own thought. */}
        <Retort line={'我只管出，\n不管进！'} how={{ at: { x: -36, y: 125 }, toThe: 'left' }} />
      </BlueLeaf>
    </node>
    <DoorOnWheels x={-220} />
    <node name="door1" active={false}>
      <BlueLeaf name="CC_nodeDoor1Spine" />
      <Trigger y={56} width={36} height={110} />
    </node>
    <SmashCrate name="CC_nodeBox" x={215}>
      <Retort line={'叮当！\n钥匙在里头响'} />
    </SmashCrate>
    <Key active={false} />
    <Key
      name="CC_nodeKey1"
      active={false}
      picture="2d/game/common/keySilver"
      fits={{ lock: 'posEnd1', locked: 'CC_nodeDoorFalse1', open: 'door1' }}
    />
    <Hero x={50} />
    <ComesBack />
  </Level>
);
