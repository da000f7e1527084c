import { BoxCollider, RigidBody, ref } from '@/engine';
import { GameDragBody } from '@/level/components/GameDragBody';
import {
  Balloon,
  ExitDoor,
  GROUND_Y,
  Hero,
  LetHeroPass,
  Picture,
  Retort,
  Sea,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { SwingShore } from '@/sets/seaside';
import { MirrorLevel } from '@/stages/mirror/kit';
import { SwimRing } from './SwimRing';

/** But in front of the tree. */
const BEHIND_THE_WATER = { zIndex: -5 };
/** Beyond any leap, and two bounces from the shore. */
const DOOR = { x: 235, y: -70, ...BEHIND_THE_WATER };

const Ring = () => (
  <node name="CC_nodeRing" x={-262} y={GROUND_Y} width={170} height={64} anchorY={0}>
    <RigidBody gravityScale={2} fixedRotation />
    <BoxCollider width={140} height={40} offsetY={20} friction={0.9} />
    <LetHeroPass />
    <Picture path="2d/map514/swimRing" y={-4} anchorY={0} />
    <GameDragBody />
    <SwimRing />
  </node>
);

export const map514 = (
  <MirrorLevel name="map514" entry={-462} place="coast">
    {/* The door flies past in front of it. */}
    <node zIndex={-6}>
      <Title text="荡（不了）秋千" x={-50} y={125} />
    </node>
    <Sea sharks={[110]} />
    {/* A pot under the ring would look like the key to it all. */}
    <SwingShore pot={false} />
    <ExitDoor {...DOOR} loose>
      <SpeechBubble x={40} y={110} />
      <Retort line="我晕秋千，不荡！" by={ref('CC_nodeBubble')} />
    </ExitDoor>
    <Balloon
      x={DOOR.x}
      y={190}
      carries="CC_nodeDoorEnd"
      at={{ x: 0, y: 136 }}
      rope={88}
      height={294}
      lift={8}
    />
    <Hero x={-390} />
    <Ring />
  </MirrorLevel>
);
