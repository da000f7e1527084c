import { color, Mask, ScreenFixed } from '@/engine';
import { Picture } from '../things/Picture';
import { Dark } from './Dark';

const NIGHT = color('#120c24');

/**
 * Night over the whole level, but for where a `Light` shines: `nodeBlack = bind(Dark)`. Bubbles and buttons stay
 * above it, as does whatever has a `zIndex` above 40; touches go through.
 */
export const Darkness = ({ name = 'CC_nodeBlack', depth = 215 }) => (
  <node name={name} zIndex={40} opacity={0}>
    <ScreenFixed />
    <Mask type="graphics" inverted enabled={false} />
    <Dark depth={depth} />
    <Picture path="2d/ui/common/singleColor" width={4000} height={4000} color={NIGHT} />
  </node>
);
