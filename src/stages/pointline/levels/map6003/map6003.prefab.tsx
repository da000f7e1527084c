/*
 * Lays out six balls and eight threads, with ball 1 on the door nail and ball 2 on the top nail;
 * ball 5 already starts in its solved place.
 */
import { Ball, DOOR_NAIL, FixedTangle } from '@/stages/pointline/kit/FixedTangle';

export const map6003 = (
  <FixedTangle
    name="map6003"
    surprise="怎么看都像条鱼！"
    lastWord={'看饿了……\n能红烧吗？'}
    nails={[{ name: 'topNail', x: -150, y: 207 }, DOOR_NAIL]}
  >
    <Ball n={1} x={20} y={-150} to={[2, 3]} nail="doorNail" />
    <Ball n={2} x={185} y={15} to={[3, 4]} nail="topNail" />
    <Ball n={3} x={-250} y={-100} to={[4]} />
    <Ball n={4} x={70} y={150} to={[5, 6]} />
    <Ball n={5} x={-250} y={75} to={[6]} />
    <Ball n={6} x={-80} y={-15} to={[]} />
  </FixedTangle>
);
