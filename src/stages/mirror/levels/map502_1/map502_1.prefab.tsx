import { ExitDoor, Hedge, Hero, Platform } from '@/level/kit';
import { MirrorLevel } from '@/stages/mirror/kit';
import { FragileCrate, Yard } from '@/stages/mirror/kit/fragile';

/** Too high for a jump from the ground, but not for one from the heap. */
const LEDGE = { x: 240, y: 54 };

export const map502_1 = (
  <MirrorLevel name="map502_1" place="farm">
    <Yard />
    <Hedge x={-320} />
    <Platform name="CC_nodePlatform" {...LEDGE} width={150} />
    <ExitDoor {...LEDGE} />
    <FragileCrate x={-220} firm />
    <Hero x={-370} />
  </MirrorLevel>
);
