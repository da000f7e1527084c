import { color, Label, type PrefabChild } from '@/engine';
import { Prop } from '@/level/kit/things/Prop';

interface CottageProps {
  x: number;
  /** Who lives there; it stands above the door. */
  plate: string;
  children?: PrefabChild;
}

/** A house dressed for the New Year. Its door is the level's: put one at the same `x`. */
export const Cottage = ({ x, plate, children }: CottageProps) => (
  <Prop name="cottage" picture="2d/game/newYear/cottage" x={x}>
    {children}
    <node y={163} color={color('#ffe08a')}>
      <Label text={plate} fontSize={28} outlineWidth={5} outlineColor={color('#c93a45')} />
    </node>
  </Prop>
);
