import {
  type Action,
  all,
  app,
  backOut,
  Component,
  color,
  delay,
  fadeOut,
  forever,
  moveBy,
  type Node,
  put,
  rotateBy,
  Sprite,
  scaleTo,
  seq,
  sineInOut,
} from '@/engine';
import { registerTouchHandler } from '@/framework';
import { GO_ON, START_OVER } from '../startOver';

/** Dyes the yellow button orange: the one beside it is yellow, too. */
const DYE = color('#ffa98c');
/** How large it gets, as a share of the button. */
const SIZE = { least: 1.3, most: 1.5 };
/** Pixels from the button's middle to the tip of the hand below it. */
const HAND_Y = -72;
/** Seconds in which it comes, and from one wave to the next. */
const POP = 0.3;
const BEAT = 1.4;

/**
 * Over a restart button: when somebody says that only a new attempt helps, a larger, orange one comes out of it, turns
 * its arrow and sends out rings under a pointing hand, until it is pressed or there is hope again. The button around it
 * hears its touches.
 */
export const Beckoning = () => (
  <node name="beckoning">
    <Beckons />
    <node name="wave" active={false} y={2}>
      <Sprite path="2d/ui/common/ring" />
    </node>
    <node name="face" active={false} color={DYE}>
      <Sprite path="2d/ui/common/btnRoundYellow" />
      <node name="arrow" y={2}>
        <Sprite path="2d/ui/common/iconRestart" />
      </node>
    </node>
    <node name="hand" active={false} x={2} y={HAND_Y} angle={-32}>
      <Sprite path="2d/ui/common/hand" />
    </node>
  </node>
);

class Beckons extends Component {
  override onLoad(): void {
    registerTouchHandler(this.node.find('face'), () => {});
  }

  override onEnable(): void {
    app.events.on(START_OVER, this._beckon, this);
    app.events.on(GO_ON, this._calmDown, this);
  }

  override onDisable(): void {
    app.events.off(START_OVER, this._beckon, this);
    app.events.off(GO_ON, this._calmDown, this);
  }

  private _calmDown(): void {
    for (const part of this.node.children) part.active = false;
  }

  private _beckon(): void {
    const find = (name: string) => this.node.find(name)!;
    const face = find('face');
    if (face.active) return;
    const wave = seq(put({ scale: 0.6, opacity: 255 }), all(scaleTo(BEAT, 2.2), fadeOut(BEAT)));
    const swell = seq(scaleTo(BEAT / 2, SIZE.most), scaleTo(BEAT / 2, SIZE.least));
    const turn = seq(put({ angle: 0 }), rotateBy(BEAT, -360).ease(sineInOut), delay(BEAT / 2));
    const point = seq(put({ y: HAND_Y }), moveBy(BEAT / 4, 0, 12), moveBy(BEAT / 4, 0, -12));
    begin(find('wave'), forever(wave));
    begin(face, seq(put({ scale: 0.6 }), scaleTo(POP, SIZE.least).ease(backOut), forever(swell)));
    begin(find('arrow'), forever(turn));
    begin(find('hand'), forever(point));
  }
}

/** It may have been calmed down in the middle of the last time. */
function begin(node: Node, action: Action): void {
  node.stopAllActions();
  node.active = true;
  node.runAction(action);
}
