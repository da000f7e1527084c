import { Ground, Hero, Level, Title } from '@/level/kit';
import { ClockShop } from '@/sets/clockShop';

export const map018 = (
  <Level name="map018" place="city">
    <Title text="商店9点开门营业" x={-40} y={215} />
    <Ground />
    <ClockShop from={-300} to={60} />
    <Hero x={-380} />
  </Level>
);
