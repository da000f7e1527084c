/*
 * Describes the wares of the three stalls as prefab elements, one row per stall, from which
 * `map107` draws one to instantiate whenever a spot is stocked; it tells the wheel from the others
 * by its `WHEEL` name.
 */
import type { PrefabElement } from '@/engine';
import { Picture } from '@/level/kit';
import { Ware } from '@/sets/shop';

export const WHEEL = 'nodeShopItemWheel';
const WHEEL_RADIUS = 28;

export const wheel = (
  <node name={WHEEL} width={84} height={76} anchorY={0}>
    <Picture name="wheel" path="2d/map107/wheel" y={WHEEL_RADIUS} />
  </node>
);

const wares = (...names: string[]) =>
  names.map((name) => <Ware name={name} picture={`2d/map107/${name}`} />);

/** What each of the three stalls stocks, at random. */
export const GOODS: PrefabElement[][] = [
  wares('lipstick', 'ring', 'crown', 'sunglasses'),
  wares('handbag', 'shoe', 'dress', 'hat'),
  [...wares('teddy', 'phone'), wheel],
];
