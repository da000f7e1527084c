/*
 * Stacks the stages of the mountain. Each section starts at the height of the camp that ends the
 * one before: 565 + 740 = 1305, then 1305 + 835 = 2140, and so on up. When a camp is moved, the
 * `y` of all later sections and the top have to be raised or lowered with it.
 */
import { ExitDoor, Hero, Prop, Title } from '@/level/kit';
import { Section, UpwardCourse } from '@/stages/climbing/kit';
import { CableCars, Foothills, Glacier, Springs, ThinCrust } from './lowerSlopes';
import { KEEL } from './pieces';
import { Avalanche, Gusts, Penguins, Ridge } from './upperSlopes';

/**
 * The last ledge is at 5810 + 235 = 6045, which leaves a final step of 135.
 */
const TOP = 6180;

export const map1002 = (
  <UpwardCourse
    name="map1002"
    place="snow"
    top={TOP}
    cliff="2d/map1002/cliff"
    keel={KEEL}
    depths="2d/map1002/valley"
    heights="2d/map1002/heights"
    heightsFrom={2900}
    hero={<Hero x={-340} />}
  >
    <Title text="一路向上，登上山顶！" x={-100} fontSize={46} />
    <Foothills />
    <Section y={565}>
      <Glacier />
    </Section>
    <Section y={1305}>
      <CableCars />
    </Section>
    <Section y={2140}>
      <ThinCrust />
    </Section>
    <Section y={2870}>
      <Springs />
    </Section>
    <Section y={3800}>
      <Penguins />
    </Section>
    <Section y={4340}>
      <Gusts />
    </Section>
    <Section y={5070}>
      <Avalanche />
    </Section>
    <Section y={5810}>
      <Ridge />
    </Section>
    <Prop picture="flagpole" x={350} y={TOP} />
    <ExitDoor x={430} y={TOP} />
  </UpwardCourse>
);
