/*
 * Lays out the pool level: hero, parasol and ring are at the height of the rim, while the exit
 * door is at that of the water. Both heights come from POOL, so the props follow when the pool's
 * measures change.
 */
import { ref } from '@/engine';
import { ExitDoor, Hero, LastWord, Level, Prop, Retort, Title } from '@/level/kit';
import { POOL, Pool, PoolFront } from '@/sets/pool';
import { Buoyant } from './map051.aside';

export const map051 = (
  <Level name="map051" pits={false}>
    <Title text="浮力太大" x={-70} y={190} />
    <Prop picture="2d/game/pool/parasol" x={400} y={POOL.rim}>
      <Retort line={'躺椅区，只招待\n过了关的'} />
    </Prop>
    <Prop picture="2d/game/pool/ring" x={275} y={POOL.rim} scale={0.7}>
      <Retort line={'这池子谁也沉不下去，\n我失业三年了……'} />
    </Prop>
    <Pool />
    <ExitDoor x={-30} y={POOL.water}>
      <Retort line={'放心敲，\n我防水~'} />
    </ExitDoor>
    <PoolFront />
    <LastWord
      line={'浮力太大……\n是说我胖吧？'}
      by={ref('CC_nodeRole')}
      how={{ at: { x: -72, y: 20 }, toThe: 'left' }}
    />
    <Hero x={-390} y={POOL.rim} />
    <Buoyant />
  </Level>
);
