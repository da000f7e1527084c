import { Ball, FixedTangle } from '@/stages/pointline/kit/FixedTangle';

export const map6003 = (
  <FixedTangle name="map6003" advice={'红的缠住了，\n绿的没事'}>
    <Ball n={1} x={230} y={0} to={[2]} />
    <Ball n={2} x={-230} y={0} to={[3, 6]} />
    <Ball n={3} x={100} y={-140} to={[4, 5]} />
    <Ball n={4} x={100} y={140} to={[5]} />
    <Ball n={5} x={-100} y={-140} to={[6]} />
    <Ball n={6} x={-100} y={140} to={[1]} />
  </FixedTangle>
);
