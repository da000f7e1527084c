import {
  color,
  delay,
  destroySelf,
  fadeOut,
  forever,
  Graphics,
  type Node,
  ref,
  Sprite,
  seq,
  tweenFloat,
  type Vec2,
} from '@/engine';
import { ComponentBase } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';

const INK = color('#2b2340');
/** Pixels: across the line, half the height of its waves, from one to the next, and from step to step. */
const LINE = { width: 7, height: 5, wave: 44, step: 4 };
/** Seconds before the first time, for one line, and before it is drawn anew. */
const TIME = { first: 1, line: 1.1, rest: 3 };
/** The pencil, with the pixels from its middle to its tip. It is held from below, so that it covers no word. */
const HELD = { angle: 0, size: 1, tip: { x: -22, y: 22 } };
const FLAT = { angle: 45, size: 0.8, tip: { x: -25, y: 0 } };

/** Moves the pencil over the whole width of what it underlines. */
class Underlines extends ComponentBase {
  ink: Graphics = null!;
  pencil: Node = null!;
  tip: Vec2 = HELD.tip;

  override start(): void {
    const half = this.node.parent!.width / 2;
    const steps = Math.round((2 * half) / LINE.step);
    const moveTo = (step: number) => this._drawTo(-half, Math.round(step));
    const rest = () => {
      this.node.stopAllActions();
      moveTo(steps);
    };
    this._drawTo(-half, 0);
    this.node.runAction(
      seq(
        delay(TIME.first),
        forever(seq(tweenFloat(TIME.line, 0, steps, moveTo), delay(TIME.rest))),
      ),
    );
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.drawLineEnd]]: () =>
        levelOf(this.node).canDrawCount > 1 ? rest() : this._leave(),
      [GameMsgStrs[GameMsgIds.dead]]: this._leave,
      [GameMsgStrs[GameMsgIds.end]]: this._leave,
    });
  }

  private _drawTo(left: number, steps: number): void {
    const { ink, pencil, tip } = this;
    const at = (step: number) => ({
      x: left + step * LINE.step,
      y: LINE.height * Math.sin((2 * Math.PI * step * LINE.step) / LINE.wave),
    });
    ink.clear();
    ink.lineWidth = LINE.width;
    ink.lineJoin = 'round';
    ink.lineCap = 'round';
    ink.strokeColor = INK;
    ink.moveTo(left, 0);
    for (let step = 1; step <= steps; step++) ink.lineTo(at(step).x, at(step).y);
    if (steps > 0) ink.stroke();
    const { x, y } = at(steps);
    pencil.setPosition(x - tip.x, y - tip.y);
  }

  /** For good: a stroke that ends meanwhile doesn't keep it. */
  private _leave(): void {
    this.stopProcMsg();
    this.node.stopAllActions();
    this.node.runAction(seq(fadeOut(0.3), destroySelf()));
  }
}

/**
 * In a title: a pencil underlines it until the first stroke, and then rests there until the end if there may be more.
 * Nothing else on the screen says that here one draws. Lying flat it needs no room below.
 */
export const Underlining = ({ y, flat = false }: { y: number; flat?: boolean }) => {
  const { angle, size, tip } = flat ? FLAT : HELD;
  return (
    <node name="underlining" y={y}>
      <node name="underlined">
        <Graphics />
      </node>
      <node name="underliner" angle={angle} scaleX={size} scaleY={-size}>
        <Sprite path="2d/game/line/pencil" />
      </node>
      <Underlines ink={ref('underlined', Graphics)} pencil={ref('underliner')} tip={tip} />
    </node>
  );
};
