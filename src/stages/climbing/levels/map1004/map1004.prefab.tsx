/*
 * Stacks the sections of the volcano into one upward course. A section's y is the height at which
 * the one below it ends: Chimneys starts at 870 and its camp lies at 660, so ThinCrust starts at
 * 1530. Moving a camp means moving the sections above it and TOP.
 */
import { ExitDoor, Prop } from '@/level/kit';
import { ChargeTitle, ChargingHero, Section, UpwardCourse } from '@/stages/climbing/kit';
import { Chimneys, CraterFloor, LavaLake, ThinCrust, Vents } from './depths';
import { KEEL } from './pieces';
import { Fireballs, Lair, Pumice, Rim } from './shaft';

/**
 * 150 px above rim2, which lies at 5240 + 300.
 */
const TOP = 5690;

export const map1004 = (
  <UpwardCourse
    name="map1004"
    place="volcano"
    top={TOP}
    cliff="2d/map1004/cliff"
    keel={KEEL}
    heights="2d/map1004/heights"
    hero={<ChargingHero x={-340} />}
  >
    <ChargeTitle />
    <CraterFloor />
    <Section y={600}>
      <LavaLake />
    </Section>
    <Section y={870}>
      <Chimneys />
    </Section>
    <Section y={1530}>
      <ThinCrust />
    </Section>
    <Section y={2070}>
      <Vents />
    </Section>
    <Section y={3000}>
      <Pumice />
    </Section>
    <Section y={3820}>
      <Fireballs />
    </Section>
    <Section y={4650}>
      <Lair />
    </Section>
    <Section y={5240}>
      <Rim />
    </Section>
    <Prop picture="flagpole" x={350} y={TOP} />
    <ExitDoor x={430} y={TOP} />
  </UpwardCourse>
);
