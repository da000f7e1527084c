/*
 * Lays out five balls with six threads: the ring 1-2-3-4-5-1 and one more thread from 5 to 3.
 */
import { Ball, FixedTangle } from '@/stages/pointline/kit/FixedTangle';
import { WantsAStar } from './map6002.aside';

export const map6002 = (
  <FixedTangle name="map6002" surprise="给我盖的猫窝？" lastWord={'有点漏风……\n凑合住吧'}>
    <WantsAStar />
    <Ball n={1} x={130} y={-150} to={[2]} />
    <Ball n={2} x={-170} y={35} to={[3]} />
    <Ball n={3} x={-130} y={-150} to={[4]} />
    <Ball n={4} x={170} y={35} to={[5]} />
    <Ball n={5} x={0} y={155} to={[1, 3]} />
  </FixedTangle>
);
