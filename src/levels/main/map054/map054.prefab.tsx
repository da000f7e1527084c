import { color, Label, ref } from '@/engine';
import {
  ExitDoor,
  Figure,
  Ground,
  Hero,
  Level,
  Plant,
  Prop,
  Retort,
  ScreenFlip,
  Title,
  Walls,
} from '@/level/kit';
import { Cottage, Lanterns } from '@/sets/newYear';
import { Homesick } from './map054.aside';

/** The middle of the left screen, where it meets the first, and half the hero's width. */
const HOME_X = -1024;
const SEAM = -512;
const HALF_HERO = 33;
const OFFICE_X = 370;

/** Where everybody heads first. */
const Office = () => (
  <Prop name="office" picture="2d/map054/office" x={OFFICE_X} scale={0.95}>
    <node y={146}>
      <Label text="公司" fontSize={30} />
    </node>
    <node x={2} y={61} angle={3} color={color('#ffe08a')}>
      <Label text={'春节\n放假'} fontSize={25} lineHeight={27} />
    </node>
    <Retort line="放假了，不上班！" by={ref('CC_nodeRole')} />
  </Prop>
);

export const map054 = (
  <Level name="map054" place="night" open entry={false} cat={false}>
    <node name="CC_nodeSpineRoot" />
    <Title text="常回家看看" y={185} />
    <Title name="labelHome" text="回家了" x={HOME_X} y={185} />
    <Walls start={HOME_X - 480} />
    <Lanterns x={-820} />
    <Ground from={-2100} />
    <Office />
    <Plant kind="bush" x={170} />
    <Prop picture="2d/map054/luggage" x={-190}>
      <Retort line="年货都买好了" by={ref('CC_nodeRole')} />
    </Prop>
    <Plant kind="treeBlossom" x={HOME_X - 400} scale={1.3} />
    <Cottage x={HOME_X} plate="我家" />
    <Prop picture="2d/game/newYear/firecrackers" x={HOME_X + 230} />
    <Figure name="granny" who="neighbour" x={HOME_X - 215} />
    <ExitDoor x={HOME_X} />
    <Hero x={-80} />
    <node name="CC_nodeFlip">
      <ScreenFlip to={HOME_X} out={SEAM - HALF_HERO} back={SEAM + HALF_HERO} />
    </node>
    <Homesick />
  </Level>
);
