import { BoxCollider, RigidBody } from '@/engine';
import { ExitDoor, Ground, Hero, Level, Plant, Sea, Sign } from '@/level/kit';
import { HudButton } from '@/level/kit/hud';

/** The water is three jumps wide. */
const SHORES = { left: -250, right: 320 };

const SteppingStone = ({ kind }: { kind: 'Tip' | 'Restart' | 'Stop' }) => (
  <HudButton kind={kind}>
    <RigidBody type="static" />
    <BoxCollider width={54} height={54} offsetY={2} friction={0.6} />
  </HudButton>
);

export const map023 = (
  <Level name="map023" title="垫脚石" place="sea">
    <Sea />
    <Ground to={SHORES.left} />
    <Ground from={SHORES.right} />
    <Plant kind="palm" x={-460} />
    <Sign x={-290} text="石头自备" />
    <ExitDoor x={420} />
    <SteppingStone kind="Tip" />
    <SteppingStone kind="Restart" />
    <SteppingStone kind="Stop" />
    <Hero x={-380} />
  </Level>
);
