import { ref } from '@/engine';
import { ExitDoor, Ground, Hero, Level, Plant, Sign, WarningMark } from '@/level/kit';
import { CopycatMonster, FakeDoor } from '@/sets/copycat';

export const map042 = (
  <Level name="map042" title="直面危险" place="desert" entry={false}>
    <Ground name="CC_nodeGroud" />
    <Plant kind="cactus" x={490} scale={0.6} />
    <Sign x={230} look="signDanger" />
    <ExitDoor x={390} />
    <FakeDoor x={-425} />
    <WarningMark x={430} y={35} />
    <CopycatMonster />
    <Hero x={-300} aniNode={ref('CC_nodeRole')} />
  </Level>
);
