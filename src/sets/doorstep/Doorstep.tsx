import { Sprite } from '@/engine';
import { Plant } from '@/level/kit/things/Plant';
import { Prop } from '@/level/kit/things/Prop';
import { GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** The front garden of somebody who minds manners; `x` is that of the door. */
export const Doorstep = ({ x }: { x: number }) => (
  <>
    <Plant kind="tree" x={x - 340} />
    <Plant kind="tulip" x={x - 90} />
    <Plant kind="tulip" x={x + 90} />
    <Prop picture="2d/game/doorstep/doormat" x={x} y={GROUND_Y - 2} />
  </>
);

/** A face for that door, as its child. Only the sleeping one shows at first. */
export const DoorFace = ({ mood }: { mood: 'Asleep' | 'Awake' | 'Cross' }) => (
  <node name={`CC_nodeFace${mood}`} y={74} active={mood === 'Asleep'}>
    <Sprite path={`2d/game/doorstep/face${mood}`} />
    <Lively breathe={0.04} />
    {mood === 'Asleep' && (
      <node x={62} y={72}>
        <Sprite path="2d/game/effect/sleep" />
        <AnswersTry />
        <Lively bob={5} sway={4} />
      </node>
    )}
  </node>
);
