import { ref, Sprite } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  Backdrop,
  Cat,
  ENTRY_HEIGHT,
  EntryDoor,
  ExitDoor,
  GROUND_Y,
  Ground,
  Level,
  OnBone,
  Plant,
  Prop,
  Trigger,
} from '@/level/kit';
import { GLIDER_RADIUS, GlidingHero } from '@/level/kit/gliding';
import { CELLAR, FLOOR, HalfPipe, LIP } from './HalfPipe';

const CELLAR_FLOOR = CELLAR + GROUND_Y;
const DECK = LIP.y - FLOOR;

/** A hollow, so that he rolls to the door wherever he comes down. */
const Cellar = () => (
  <>
    <node y={CELLAR}>
      <Backdrop place="cave" scrolls={1} />
    </node>
    <Ground
      place="cave"
      y={CELLAR_FLOOR}
      bends={[
        [-420, 90],
        [-60, 0],
        [60, 0],
        [420, 90],
      ]}
    />
    <Plant kind="mushroom" x={-450} y={CELLAR_FLOOR + 90} />
    <Prop picture="rock" x={480} y={CELLAR_FLOOR + 88} />
    <ExitDoor x={0} y={CELLAR_FLOOR} />
  </>
);

export const map074 = (
  <Level name="map074" title="根本停不下来！" place="city" open entry={false} cat={false}>
    <Cellar />
    <node y={FLOOR - 6} anchorY={1}>
      <Sprite path="2d/map074/shaft" />
    </node>
    <HalfPipe name="CC_nodeFloorLeft" side={-1}>
      <EntryDoor x={-468} y={DECK} />
      <Cat x={-468} y={DECK + ENTRY_HEIGHT} />
      <node name="CC_nodeFlap" x={-LIP.x - 7} y={DECK - 7} anchorX={0.1}>
        <Sprite path="2d/map074/flap" />
      </node>
    </HalfPipe>
    <HalfPipe name="CC_nodeFloorRight" side={1}>
      <Prop picture="2d/game/room/speaker" x={470} y={DECK} scale={0.8} />
    </HalfPipe>
    <Trigger y={FLOOR - 130} width={1000} height={40} msgId={GameMsgIds.map2} count={1} />
    <GlidingHero x={GLIDER_RADIUS + 1 - LIP.x} y={LIP.y} />
    <node name="CC_nodeHuaBan" y={-6}>
      <Sprite path="2d/map074/skateboard" />
      <OnBone bone="root" of={ref('CC_nodeRole')} />
    </node>
  </Level>
);
