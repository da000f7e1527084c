import { ExitDoor, Hero, Level, Prop, Title } from '@/level/kit';
import { POOL, Pool, PoolFront } from '@/sets/pool';

export const map051 = (
  <Level name="map051" pits={false}>
    <Title text="浮力太大" x={-70} y={190} />
    <Prop picture="2d/game/pool/parasol" x={400} y={POOL.rim} />
    <Prop picture="2d/game/pool/ring" x={275} y={POOL.rim} scale={0.7} />
    <Pool />
    <ExitDoor x={-30} y={POOL.water} />
    <PoolFront />
    <Hero x={-390} y={POOL.rim} />
  </Level>
);
