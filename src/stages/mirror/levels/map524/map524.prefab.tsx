import { color, Sprite } from '@/engine';
import {
  CameraFollow,
  DEPTH,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Lively,
  Picture,
  Plant,
  Prop,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { Forebears } from '@/sets/gorge';
import { MirrorLevel } from '@/stages/mirror/kit';
import { GORGE } from './map524';

/** Higher than the near side: no single back gets anybody up there. */
const FAR_SIDE = -10;
/** World height at which a fall ends: deep enough to find a button on the way. */
const FALL_ENDS = -400;
/** Pixels that both sides reach down. Who pauses late hangs far below the screen, and the camera looks for him. */
const CLIFF = 1000;

/** Where the picture of the gorge ends, it goes on in the dark. */
const Abyss = () => (
  <node
    y={GROUND_Y - DEPTH}
    width={2 * GORGE + 20}
    height={CLIFF - DEPTH}
    anchorY={1}
    zIndex={-79}
    color={color('#2b2340')}
  >
    <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
  </node>
);

export const map524 = (
  <MirrorLevel name="map524" place="sunset">
    <CameraFollow axis="y" offset={-150} />
    <Title text="梯云纵" x={-40} />
    <Abyss />
    <Ground to={-GORGE} depth={CLIFF} />
    <Ground name="farSide" from={GORGE} y={FAR_SIDE} depth={CLIFF} />
    <Plant kind="little01" x={-300} />
    <Prop picture="antelope" x={310} y={FAR_SIDE} />
    <ExitDoor x={435} y={FAR_SIDE} />
    <SpeechBubble x={310} y={FAR_SIDE} below text={'梯云纵？\n我只会飞渡~'} after={1} cornered />
    <Forebears sensor />
    <node name="CC_nodeCloud" active={false}>
      <Picture path="2d/game/common/cloudPlatform" y={-12} scale={0.7}>
        <Lively breathe={0.05} period={1.2} />
      </Picture>
    </node>
    <Hero x={-370} bottomLimit={FALL_ENDS} />
  </MirrorLevel>
);
