import {
  CameraFollow,
  ExitDoor,
  Ground,
  Hero,
  Lively,
  Picture,
  Plant,
  Prop,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { Forebears } from '@/level/kit/gorge';
import { MirrorLevel } from '@/stages/mirror/kit';
import { GORGE } from './map524';

/** Higher than the near side: no single back gets anybody up there. */
const FAR_SIDE = -10;
/** World height at which a fall ends: deep enough to find a button on the way. */
const DEPTH = -400;

export const map524 = (
  <MirrorLevel name="map524" place="sunset">
    <CameraFollow axis="y" offset={-150} />
    <Title text="梯云纵" x={-40} />
    <Ground to={-GORGE} />
    <Ground name="farSide" from={GORGE} y={FAR_SIDE} depth={520} />
    <Plant kind="little01" x={-300} />
    <Prop picture="antelope" x={310} y={FAR_SIDE} />
    <ExitDoor x={435} y={FAR_SIDE} />
    <SpeechBubble
      x={310}
      y={FAR_SIDE}
      below
      text={'我是跳一下、\n歇一下过来的～'}
      after={1}
      side="right"
    />
    <Forebears sensor />
    <node name="CC_nodeCloud" active={false}>
      <Picture path="2d/game/common/cloudPlatform" y={-12} scale={0.7}>
        <Lively breathe={0.05} period={1.2} />
      </Picture>
    </node>
    <Hero x={-370} bottomLimit={DEPTH} />
  </MirrorLevel>
);
