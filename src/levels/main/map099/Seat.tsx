import {
  type Action,
  all,
  backIn,
  backInOut,
  Component,
  call,
  delay,
  destroySelf,
  easeIn,
  fadeOut,
  forever,
  instantiate,
  meanwhile,
  moveBy,
  type Node,
  on,
  rotateBy,
  Skeleton,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { unregisterTouchHandler } from '@/framework';
import { animate, appear, cutScene, onTap, Picture, play, remark } from '@/level/kit';
import { showLevelTip } from '@/level/showLevelTip';
import { screen } from '@/shell/frame/screen';

/** Pieces after which a diner is round. */
const FULL = 3;
/** px/s */
const ROLLING = 200;
/** Heights of the saucer above the floor. */
const SAUCER = { away: 620, over: 220 };
export const SITTING = 'shafa_idle';

const diner = (
  <node name="nodeMonster" width={80} height={80} anchorY={0}>
    <node name="nodeSpine">
      <Skeleton path="skeleton/monster" animation="idle" />
    </node>
    <Picture name="nodeSprite" path="2d/game/stampede/furball" y={72} scale={1.8} active={false} />
  </node>
);

const saucer = (
  <node name="nodeFeiDie" y={SAUCER.away}>
    <node name="roleParent" y={-56} scale={0.7} />
    <node scale={1.15}>
      <Skeleton path="skeleton/ufo" animation="move" />
    </node>
  </node>
);

/** A place at the belt that is never free for long: who is full rolls away, and a saucer brings the next. */
export class Seat extends Component {
  /** Who sits here and can eat. */
  diner: Node | null = null;

  private _eatCount = 0;

  override onLoad(): void {
    this._seat(this._newDiner(this.node));
  }

  /** He has taken a piece. */
  count(): void {
    this._eatCount++;
  }

  /** He has swallowed one. True if it was his last. */
  tryLeave(who: Node): boolean {
    if (who !== this.diner) return true;
    if (this._eatCount < FULL) return false;
    this.diner = null;
    unregisterTouchHandler(who);
    cutScene(this.node, meanwhile(rollOut(who)), this.playMonsterIn());
    remark(who, '嗝！三块吃圆了，\n我先滚了~', 1.6);
    return true;
  }

  playMonsterIn(): Action {
    const ship = this.node.addChild(instantiate(saucer));
    const next = this._newDiner(ship.getChildByName('roleParent')!);
    const pilot = ship.children[1];
    return seq(
      on(ship, tweenTo(1, { y: SAUCER.over }).ease(backInOut)),
      play(pilot, 'open', 'idle'),
      call(() => next.moveInto(this.node)),
      on(next, tweenTo(0.3, { x: 0, y: 0, scale: 1 }).ease(easeIn(3))),
      call(() => this._seat(next)),
      delay(0.2),
      play(pilot, 'move'),
      on(ship, tweenTo(1, { y: SAUCER.away }).ease(backIn), destroySelf()),
    );
  }

  private _newDiner(parent: Node): Node {
    const who = parent.addChild(instantiate(diner));
    onTap(who, () => showLevelTip('不要打扰其他客人吃饭哦~'));
    return who;
  }

  private _seat(who: Node): void {
    this.diner = who;
    this._eatCount = 0;
    animate(who, SITTING);
  }
}

/** He swells to a ball and rolls out to the right, in front of the others. */
function rollOut(who: Node): Action {
  const [figure, ball] = who.children;
  who.moveInto(who.parent!.parent!);
  const way = screen.fullWidth / 2 + 100 - who.x;
  return seq(
    all(on(figure, scaleTo(0.3, 2)), seq(delay(0.2), appear(ball), on(figure, fadeOut(0.1)))),
    call(() => ball.runAction(forever(rotateBy(2, -360)))),
    on(who, moveBy(way / ROLLING, way, 0), destroySelf()),
  );
}
