/*
 * Strings the desert's sections together, each `x` being the origin for the parts inside. Land has
 * to meet across the seams: the cactus field ends at 840 + 1220 = 2060, and the shore begins at
 * 2040 - 20 = 2020. The hero's `bJumpOne` is off here, in keeping with the two jumps that the map
 * class allows him.
 */
import { Hero, Title } from '@/level/kit';
import { Section, SidewaysCourse } from '@/stages/climbing/kit';
import { Cacti, Mesa, Quicksand } from './dunes';
import { Stampers, Temple } from './temple';
import { CarpetRide, Mirage, Scorpions, Storm } from './wastes';

export const map1003 = (
  <SidewaysCourse name="map1003" place="desert" horizon="2d/map1003/horizon" end={12080}>
    <Title text={'以右侧为目标吧！\n可以使用二段跳！'} x={-150} y={150} />
    <Mesa />
    <Section x={840}>
      <Cacti />
    </Section>
    <Section x={2040}>
      <Quicksand />
    </Section>
    <Section x={3340}>
      <Temple />
    </Section>
    <Section x={4540}>
      <Stampers />
    </Section>
    <Section x={5820}>
      <Scorpions />
    </Section>
    <Section x={7020}>
      <Storm />
    </Section>
    <Section x={8220}>
      <Mirage />
    </Section>
    <Section x={9700}>
      <CarpetRide />
    </Section>
    <Hero x={-340} bJumpOne={false} />
  </SidewaysCourse>
);
