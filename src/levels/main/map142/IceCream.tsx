import type { NodeProps } from '@/engine';
import { Picture } from '@/level/kit';

/** What the three customers want: the number of the button at each step. */
export const ORDERS = ['132', '321', '213'];
export const STEPS = [1, 2, 3];

/** Height of holder, scoop and topping. */
const LAYERS = [30, 66, 100];

export const partOf = (step: number, number: number | string) => `2d/map142/step${step}${number}`;

/** Its children "1" to "3" hold the parts; without an order they are empty. */
export const IceCream = ({ order, ...at }: NodeProps & { order?: string }) => (
  <node {...at}>
    {STEPS.map((step, i) => (
      <node name={String(step)} y={LAYERS[i]} scale={step === 3 ? 0.7 : 1}>
        {!!order && <Picture path={partOf(step, order[i])} />}
      </node>
    ))}
  </node>
);
