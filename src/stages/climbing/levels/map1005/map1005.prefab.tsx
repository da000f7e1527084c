/*
 * Stacks the sections of the space course. As a rule a section starts at the height of the camp
 * below it, as Belts does at 450; Comets starts where the lift of HeavyField ends, at 4310 + 900.
 */
import { ExitDoor, Prop } from '@/level/kit';
import { ChargeTitle, ChargingHero, Section, UpwardCourse } from '@/stages/climbing/kit';
import { Asteroids, Comets, HeavyField, Saucer } from './deepSpace';
import { KEEL } from './pieces';
import { Belts, Holograms, LaunchPad, LightField } from './station';

/**
 * 120 px above lastStep, which lies at 5210 + 810.
 */
const TOP = 6140;

export const map1005 = (
  <UpwardCourse
    name="map1005"
    place="space"
    top={TOP}
    cliff="2d/map1005/cliff"
    keel={KEEL}
    heights="2d/map1005/heights"
    hero={<ChargingHero x={-340} />}
  >
    <ChargeTitle />
    <LaunchPad />
    <Section y={450}>
      <Belts />
    </Section>
    <Section y={1090}>
      <Holograms />
    </Section>
    <Section y={1930}>
      <LightField />
    </Section>
    <Section y={2930}>
      <Saucer />
    </Section>
    <Section y={3750}>
      <Asteroids />
    </Section>
    <Section y={4310}>
      <HeavyField />
    </Section>
    <Section y={5210}>
      <Comets />
    </Section>
    <Prop picture="flagpole" x={350} y={TOP} />
    <ExitDoor x={430} y={TOP} />
  </UpwardCourse>
);
