import { color, Sprite } from '@/engine';
import { edges } from '@/shell/kit/pieces';

/** Hit points above a head. The `fillStart` of `CC_nodeProgressHp` is the share that is lost. */
export const HpBar = ({ y }: { y: number }) => (
  <node name="hpBar" y={y} width={140} height={26}>
    <Sprite path="2d/ui/common/barBack" type="sliced" insets={edges(13)} />
    <node name="CC_nodeProgressHp" width={120} height={12} color={color('#f0524f')}>
      <Sprite path="2d/ui/common/singleColor" type="filled" sizeMode="custom" />
    </node>
  </node>
);
