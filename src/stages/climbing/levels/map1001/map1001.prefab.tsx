/*
 * Strings the sections together from left to right. Each section's `x` is the origin from which
 * its parts count their places, while `Home` counts from that of the course. The orchard's land,
 * for one, ends at 1090 + 1190 = 2280, 40 px past the start of the next section, so lengthening a
 * section means moving those after it.
 */
import { Hero, Title } from '@/level/kit';
import { Section, SidewaysCourse } from '@/stages/climbing/kit';
import { Apiary, Gorge, LastLaugh, Sawmill } from './farHills';
import { Hedgehogs, Home, Molehills, Orchard, River } from './nearHills';

export const map1001 = (
  <SidewaysCourse name="map1001" place="meadow" horizon="2d/game/bg/meadow" end={11130}>
    <Title text="向终点前进！" />
    <Home />
    <Section x={1090}>
      <Orchard />
    </Section>
    <Section x={2240}>
      <Molehills />
    </Section>
    <Section x={3240}>
      <River />
    </Section>
    <Section x={4490}>
      <Hedgehogs />
    </Section>
    <Section x={5570}>
      <Gorge />
    </Section>
    <Section x={6670}>
      <Apiary />
    </Section>
    <Section x={7950}>
      <Sawmill />
    </Section>
    <Section x={9230}>
      <LastLaugh />
    </Section>
    <Hero x={-340} />
  </SidewaysCourse>
);
