import { color, Sprite } from '@/engine';
import { FAR, Ground, Hero, Level, Title } from '@/level/kit';
import { ClockShop } from '@/sets/clockShop';

/** Lies over the street, but not over those who are in it. */
const Night = () => (
  <node name="CC_nodeNight" zIndex={-80} width={2 * FAR} height={900} color={color('#16204f')}>
    <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
  </node>
);

export const map018 = (
  <Level name="map018" place="city">
    <Night />
    {/* High enough for a "+1" to rise from the clock. */}
    <Title text="商店9点开门营业" x={-40} y={242} />
    <Ground />
    <ClockShop from={-300} to={60} />
    <Hero x={-380} />
  </Level>
);
