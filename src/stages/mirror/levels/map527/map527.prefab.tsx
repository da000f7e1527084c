import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  AnswersTry,
  CameraFollow,
  CardView,
  Drift,
  ExitDoor,
  FlipBook,
  FromAbove,
  GROUND_Y,
  Ground,
  Hero,
  Lively,
  Picture,
  Prop,
  Retort,
  Sign,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { HandLooks, HeartLook, LAVA, Lava } from '@/sets/hand';
import { Painted } from '@/sets/shaft';
import { MirrorLevel } from '@/stages/mirror/kit';
import { CEILING } from './map527';
import { DayOff } from './map527.aside';

const HAND_X = -275;
/** The gallery with the door, far above the screen. */
const GALLERY = { from: -40, y: 780 };
/** Up there the camera keeps him near the upper edge, where the buttons are farther to the right. */
const DOOR_X = 210;
const CHAINS_X = [250, 470];
const LAMPS = [
  { x: -320, y: 450 },
  { x: 320, y: 600 },
  { x: -320, y: 860 },
  { x: 130, y: 930 },
];
const BATS = [
  { x: -400, y: 640 },
  { x: -100, y: 960 },
];
const CHEERS = ['再高点', '使劲甩', '快到了'];

const Gallery = () => (
  <node
    name="gallery"
    x={GALLERY.from}
    y={GALLERY.y}
    width={1024}
    height={28}
    anchorX={0}
    anchorY={1}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={1} />
    <Sprite path="2d/game/ground/platformWood256" type="tiled" />
    <FromAbove />
  </node>
);

/** It hangs down from the roof into the first screen, too high to reach. */
const Chain = ({ x }: { x: number }) => (
  <node x={x} y={CEILING} width={60} height={CEILING - 90} anchorY={1}>
    <node width={14} height={CEILING - 90} anchorY={1}>
      <Sprite path="2d/game/common/chain" type="tiled" />
    </node>
    <AnswersTry />
    <Retort line={'爬不上去……\n谁来拉我一把？'} by={ref('CC_nodeRole')} />
  </node>
);

/** It begins where the cave's picture ends. */
const Mine = () => (
  <>
    <node y={380} width={2560} height={1200} anchorY={0} zIndex={-96}>
      <Sprite path="2d/map527/shaftWall" type="tiled" />
    </node>
    {LAMPS.map((at) => (
      <Picture path="2d/map527/lamp" {...at}>
        <Lively breathe={0.04} period={1.1} />
      </Picture>
    ))}
    {BATS.map((at) => (
      <node {...at} scale={0.7}>
        <Drift speed={50} />
        <FlipBook />
        <Picture path="2d/game/effect/bat1" />
        <Picture path="2d/game/effect/bat2" />
      </node>
    ))}
  </>
);

export const map527 = (
  <MirrorLevel name="map527" place="cave" scrolls>
    <node name="CC_nodeFollow">
      <CameraFollow axis="y" />
    </node>
    <Title text="新 得心应手" x={-40} />
    <Mine />
    {CHAINS_X.map((x) => (
      <Chain x={x} />
    ))}
    {CHEERS.map((text, i) => (
      <Painted text={text} x={i % 2 ? -200 : 100} y={420 + 130 * i} />
    ))}
    <Gallery />
    <Prop picture="barrel" x={20} y={GALLERY.y} />
    <ExitDoor x={DOOR_X} y={GALLERY.y} />
    <Ground name="roof" y={CEILING + 400} bare />
    <Lava />
    <Ground to={-LAVA} />
    <Ground from={LAVA} />
    <Sign x={360} text="门在楼上" />
    <node name="CC_nodeHand" x={HAND_X} y={GROUND_Y} width={170} height={150} anchorY={0}>
      <HandLooks />
    </node>
    <SpeechBubble x={HAND_X} y={GROUND_Y + 140} text="没心情……" />
    <Hero x={-395} />
    <node name="CC_nodeHeart" y={40} width={90} height={90}>
      <HeartLook />
    </node>
    <DayOff />
    <CardView />
  </MirrorLevel>
);
