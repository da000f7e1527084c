import { BoxCollider, RigidBody, ref } from '@/engine';
import { ExitDoor, Ground, Hero, Level, Retort, Sea, Sign, Title, WithinReach } from '@/level/kit';
import { HudButton } from '@/level/kit/hud';
import { StoneComplains } from './map023.aside';

/** The water is three jumps wide. */
const SHORES = { left: -250, right: 320 };

/** Put down any lower, a button could be lost behind a pad. */
const ABOVE_PADS = -175;

const SteppingStone = ({ kind }: { kind: 'Tip' | 'Restart' | 'Stop' }) => (
  <HudButton kind={kind}>
    <RigidBody type="static" />
    <BoxCollider width={54} height={54} offsetY={2} friction={0.6} />
    <WithinReach floor={ABOVE_PADS} />
  </HudButton>
);

export const map023 = (
  <Level name="map023" place="sea">
    <Title text="垫脚石">
      <Retort line="这个“石”只是个字……" by={ref('CC_nodeRole')} />
    </Title>
    <Sea sharks={[0, 175]} />
    <Ground to={SHORES.left} />
    <Ground from={SHORES.right} />
    <Sign x={-290} text="石头自备" />
    <ExitDoor x={420} />
    <SteppingStone kind="Tip" />
    <SteppingStone kind="Restart" />
    <SteppingStone kind="Stop" />
    <Hero x={-385} />
    <StoneComplains />
  </Level>
);
