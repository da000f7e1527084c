import { Picture } from '@/level/kit/things/Picture';

const KEYS = [
  { x: -80, y: 0 },
  { x: 80, y: 0 },
  { x: 0, y: -82 },
];

/** What the wheel of a `WheelLevel` promises: a gift on its top quarter, and keys on the others. */
export const GiftAndKeys = () => (
  <>
    <node name="CC_nodeWheelItemGift" y={82}>
      <Picture path="2d/ui/map/b24" scale={0.5} />
    </node>
    <node name="CC_nodeWheelItemKey">
      {KEYS.map((at) => (
        <Picture {...at} path="2d/ui/map/b02" scale={0.9} />
      ))}
    </node>
  </>
);
