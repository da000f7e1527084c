import {
  type Action,
  all,
  color,
  fadeOut,
  Label,
  moveTo,
  type Node,
  on,
  Sprite,
  seq,
  tweenTo,
} from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { AnswersTry, FillsFrame, Lively, Picture, vanish, wobble } from '@/level/kit';
import { edges, INK } from '@/shell/kit/pieces';

/** x of the knob at rest, and where it unlocks. */
const KNOB = { rest: -170, open: 172 };

const Plate = ({ width = 0, height = 0, opacity = 255 }) => (
  <node width={width} height={height} opacity={opacity}>
    <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
  </node>
);

/** Its one message is about the champion, who looks like an icon. */
export const LockScreen = () => (
  <node name="lockScreen" zIndex={60}>
    <node name="CC_nodeMask" width={1280} height={768}>
      <AnswersTry />
      <Picture path="2d/map079/wallpaper">
        <FillsFrame />
      </Picture>
      <node y={95}>
        <Label text="07:09" fontSize={104} />
      </node>
      <node y={-35}>
        <Plate width={520} height={96} opacity={235} />
        <Picture path="2d/map079/hintIcon" x={-205} />
        <node x={-155} y={20} anchorX={0} color={color('#6f7a90')}>
          <Label text="手机小技巧" fontSize={22} />
        </node>
        <node x={-155} y={-15} anchorX={0} color={INK}>
          <Label text="碍眼的图标，想删就删" fontSize={30} />
        </node>
      </node>
    </node>
    <node name="CC_nodeSlideBar" y={-180}>
      <Plate width={432} height={84} opacity={80} />
      <node x={24}>
        <Label text="滑动解锁" fontSize={34} />
        <Lively breathe={0.03} />
      </node>
      <node name="CC_nodeSlider" x={KNOB.rest} width={110} height={110}>
        <Picture path="2d/map079/sliderKnob" scale={1.15} />
      </node>
    </node>
  </node>
);

/** The knob goes with the finger, and back unless it gets to the end. */
export function onUnlock(knob: Node, unlocked: () => void): void {
  registerTouchHandler(knob, (event: EventTouchEx) => {
    knob.stopAllActions();
    if (event.name === 'ended' || event.name === 'cancelled') {
      knob.runAction(moveTo(0.3, KNOB.rest, 0));
    }
    if (event.isClick()) wobble(knob);
    if (event.name !== 'moved') return;
    knob.x = Tools.clampf(knob.x + event.getDeltaIn(knob.parent!).x, KNOB.rest, KNOB.open);
    if (knob.x < KNOB.open) return;
    Tools.unregisterTouchHandler(knob);
    unlocked();
  });
}

export const clearAway = (mask: Node, bar: Node): Action =>
  seq(all(on(mask, fadeOut(0.3)), on(bar, tweenTo(0.5, { y: -500 }))), vanish(mask, bar));
