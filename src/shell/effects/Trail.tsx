import { color, ParticleSystem, Sprite } from '@/engine';

/** Something precious on its way to where it is counted: it glows, and sparks stay behind it. */
export const Trail = ({ name, picture }: { name: string; picture: string }) => (
  <node name={name}>
    <node name="sparks" scale={0.25}>
      <ParticleSystem path="particle/xingguanglizi" />
    </node>
    <node name="glow" width={110} height={110} opacity={190} color={color('#fff3b0')}>
      <Sprite path="2d/ui/common/glow" sizeMode="custom" />
    </node>
    <node name="picture" width={48} height={48}>
      <Sprite path={picture} sizeMode="custom" />
    </node>
  </node>
);
