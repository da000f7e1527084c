import { call, delay, destroySelf, fadeOut, moveTo, type Node, on, RigidBody, seq } from '@/engine';
import { bind } from '@/framework';
import { animate, figureOf, overlaps, remark } from '@/level/kit';
import { DifferencesLevel, dragTogether, type Pair } from '@/stages/differences/kit';
import { Buckets } from './Buckets';

/** px/s that a tap gives the ball. */
const KICK = { x: 100, y: 0 };

/** 室内健身. Under the eyes of a tiger one runs differently than under those of a kitten, and watches less for buckets. */
export class map2005 extends DifferencesLevel {
  nodeEye1_1 = bind();
  nodeEye1_2 = bind();

  private _bOnTheHuaKuang = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const paintings = this.pair('nodeHua#');
    this.awaitFind(paintings, {
      onFound: () => dragTogether(paintings, { onDrop: (node) => this._putDown(paintings, node) }),
    });
    new Buckets(this, () => this._bOnTheHuaKuang).begin();
    this.pair('nodePaint#').onFirstTap(() => this.onTouchPaint());
    this.pair('nodeBall#').onFirstTap(() => this.onTouchBall());
  }

  private _putDown(paintings: Pair, dragged: Node): void {
    const frame = this.pair('nodeHuaKuang#').beside(paintings, dragged);
    this._bOnTheHuaKuang = overlaps(dragged, frame);
    const { x, y } = this._bOnTheHuaKuang ? frame : this.pair('nodeHuaPos#').left;
    paintings.run(() => [moveTo(0.3, x, y)]);
    if (!this._bOnTheHuaKuang) return;
    paintings.release();
    this.runAction(
      seq(
        delay(0.3),
        call(() => this._stare()),
      ),
    );
  }

  private _stare(): void {
    const boys = this.pair('nodeBoy#');
    this.nodeEye1_1.active = this.nodeEye1_2.active = true;
    animate(boys.left, 'taopao');
    animate(boys.right, 'walk02');
    remark(boys.left, '有、有老虎！', 2);
    remark(boys.right, '一只小猫，怕啥', 2);
    this.awaitTap(boys, { y: 45 });
  }

  onTouchPaint(): void {
    this.pair('nodePaint#').run((blind, side) => {
      const figure = figureOf(blind)!;
      figure.setAnimation('juan', false);
      return [
        delay(1),
        on(figure.node, fadeOut(0.5)),
        call(() => remark(this.heroes.both[side], '哇，飞碟！\n两边都有……')),
        destroySelf(),
      ];
    });
  }

  onTouchBall(): void {
    for (const ball of this.pair('nodeBall#').both) {
      ball.getComponent(RigidBody)!.linearVelocity = KICK;
    }
  }
}
