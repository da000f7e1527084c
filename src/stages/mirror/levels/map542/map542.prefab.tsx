import { CardView, ExitDoor, Hero, Prop, Title } from '@/level/kit';
import { POOL, Pool, PoolFront } from '@/sets/pool';
import { MirrorLevel } from '@/stages/mirror/kit';
import { DoorSucks, TapDrips } from './map542.aside';
import { SuckingDoor } from './SuckingDoor';

export const map542 = (
  <MirrorLevel name="map542" pits={false}>
    <Title text="浮力太大" x={90} y={190} />
    <Prop name="parasol" picture="2d/game/pool/parasol" x={400} y={POOL.rim} />
    <Prop
      name="ring"
      picture="2d/game/pool/ring"
      x={275}
      y={POOL.rim}
      scale={0.7}
      retort={'浮力太大，\n怪我咯？'}
    />
    <Pool>
      <SuckingDoor x={-170} y={95} />
    </Pool>
    <ExitDoor x={-30} y={POOL.water} />
    <PoolFront />
    <Hero x={-390} y={POOL.rim} />
    <TapDrips />
    <DoorSucks />
    <CardView above={80} width={800} />
  </MirrorLevel>
);
