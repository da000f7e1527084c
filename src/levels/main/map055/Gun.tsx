import { ref } from '@/engine';
import { GROUND_Y, Picture } from '@/level/kit';
import { FireworkGun } from './FireworkGun';

/** Pixels from the ground up to the axle, and from there to the muzzle. */
const AXLE = 73;
const MUZZLE = 150;

/** It points at the sky. The socket on its axle has the size of a button, and the shadow of one's sign in it. */
export const Gun = ({ x }: { x: number }) => (
  <node name="CC_nodeGun" x={x} y={GROUND_Y} width={130} height={190} anchorY={0}>
    <node name="CC_nodeGunBarrel" y={AXLE}>
      <Picture name="CC_nodeGunBarrelSpr" path="2d/map055/barrel" anchorY={1 / 6} />
      <node name="CC_nodeGunExit" y={MUZZLE} />
      <node name="CC_nodeGunTouch" y={MUZZLE / 2 - 10} width={130} height={MUZZLE + 50} />
    </node>
    <Picture path="2d/map055/mount" y={-3} anchorY={0} />
    <Picture path="2d/ui/common/iconRestart" y={AXLE} opacity={90} />
    <node name="crank" y={AXLE} scale={0}>
      <Picture path="2d/ui/common/btnRestart" y={-2} />
    </node>
    <FireworkGun
      nodeGunBarrel={ref('CC_nodeGunBarrel')}
      nodeGunBarrelSpr={ref('CC_nodeGunBarrelSpr')}
      nodeGunExit={ref('CC_nodeGunExit')}
      crank={ref('crank')}
      nodeGunYanhuaParent={ref('CC_nodeGunYanhuaParent')}
    />
  </node>
);
