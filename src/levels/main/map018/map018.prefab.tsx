import { Ground, Hero, Level, Title } from '@/level/kit';
import { ClockShop } from '@/sets/clockShop';
import { Night } from './map018.aside';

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
