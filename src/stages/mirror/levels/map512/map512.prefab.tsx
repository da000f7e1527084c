import { color } from '@/engine';
import { ExitDoor, Ground, Hero, Picture, Plant, Sign, Spikes, Title } from '@/level/kit';
import { HudButton } from '@/level/kit/hud';
import { MirrorLevel } from '@/stages/mirror/kit';

/** The pause button, whose two bars come off. */
const StopButton = () => (
  <Picture name="CC_nodeStop" path="2d/map512/blankButton">
    <node name="CC_spriteStop" width={60} height={60}>
      <Picture name="CC_nodeBars" path="2d/ui/common/iconPause" y={2} color={color('#3d5a80')} />
    </node>
  </Picture>
);

export const map512 = (
  <MirrorLevel name="map512" place="morning">
    <Title text="停下来就不会受伤" y={190} />
    <Ground />
    <Sign x={-255} look="signDanger" />
    <Plant kind="cactus" x={462} />
    <Spikes name="CC_nodeDead" x={40} width={448} />
    <ExitDoor x={355} />
    <Hero x={-360} />
    <HudButton kind="Tip" />
    <HudButton kind="Restart" />
    <StopButton />
  </MirrorLevel>
);
