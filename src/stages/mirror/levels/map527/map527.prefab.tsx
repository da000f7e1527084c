import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  CameraFollow,
  ExitDoor,
  FAR,
  FromAbove,
  GROUND_Y,
  Ground,
  Hero,
  Sign,
  SpeechBubble,
  Title,
  Trigger,
} from '@/level/kit';
import { HandLooks, HeartLook, LAVA, Lava } from '@/level/kit/hand';
import { Painted } from '@/level/kit/shaft';
import { MirrorLevel } from '@/stages/mirror/kit';
import { CEILING } from './map527';

const HAND_X = -275;
/** The gallery with the door, far above the screen. */
const GALLERY = { from: 20, y: 780 };
const CHAINS_X = [250, 470];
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
  <node x={x} y={CEILING} width={14} height={CEILING - 90} anchorY={1}>
    <Sprite path="2d/game/common/chain" type="tiled" />
  </node>
);

export const map527 = (
  <MirrorLevel name="map527" place="cave">
    <node name="CC_nodeFollow">
      <CameraFollow axis="y" />
    </node>
    <Title text="新 得心应手" x={-40} />
    {CHAINS_X.map((x) => (
      <Chain x={x} />
    ))}
    {CHEERS.map((text, i) => (
      <Painted text={text} x={i % 2 ? -200 : 100} y={420 + 130 * i} />
    ))}
    <Gallery />
    <ExitDoor x={360} y={GALLERY.y} />
    <Trigger
      x={FAR / 2}
      y={GALLERY.y + 90}
      width={FAR}
      height={20}
      msgId={GameMsgIds.map1}
      count={1}
    />
    <Ground name="roof" y={CEILING + 400} bare />
    <Lava />
    <Ground to={-LAVA} />
    <Ground from={LAVA} />
    <Sign x={360} text="门在楼上" />
    <node name="CC_nodeHand" x={HAND_X} y={GROUND_Y} width={170} height={150} anchorY={0}>
      <HandLooks />
    </node>
    <SpeechBubble x={HAND_X} y={GROUND_Y + 140} text="没心情……" />
    <Hero x={-400} />
    <node name="CC_nodeHeart" y={40} width={90} height={90}>
      <HeartLook />
    </node>
  </MirrorLevel>
);
