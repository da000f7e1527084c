import { Ball, FixedTangle } from '@/stages/pointline/kit/FixedTangle';

export const map6001 = (
  <FixedTangle name="map6001" advice={'点一团毛线，\n再点另一团'}>
    <Ball n={1} x={190} y={-110} to={[2, 3]} />
    <Ball n={2} x={-190} y={120} to={[3]} />
    <Ball n={3} x={-130} y={-140} to={[4]} />
    <Ball n={4} x={130} y={150} to={[1]} />
  </FixedTangle>
);
