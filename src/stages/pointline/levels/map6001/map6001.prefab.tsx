/*
 * Lays out four balls and five threads, with balls 1 and 3 on nails; ball 4 already starts where
 * the solution wants it.
 */
import { Ball, DOOR_NAIL, FixedTangle } from '@/stages/pointline/kit/FixedTangle';

export const map6001 = (
  <FixedTangle
    name="map6001"
    surprise="咦？我的吊床！"
    lastWord={'这床我包了！\n蛋睡地板'}
    nails={[{ name: 'leftNail', x: -322, y: 110 }, DOOR_NAIL]}
  >
    <Ball n={1} x={205} y={60} to={[2, 4]} nail="leftNail" />
    <Ball n={2} x={-155} y={5} to={[3, 4]} />
    <Ball n={3} x={-40} y={135} to={[4]} nail="doorNail" />
    <Ball n={4} x={-35} y={-150} to={[]} />
  </FixedTangle>
);
