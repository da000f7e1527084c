import {
  call,
  delay,
  destroySelf,
  fadeOut,
  moveTo,
  type Node,
  on,
  RigidBody,
  seq,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { animate, cutScene, figureOf, isSpeaking, overlaps, remark } from '@/level/kit';
import { DifferencesLevel, dragTogether, type Pair } from '@/stages/differences/kit';
import { Buckets } from './Buckets';

/** px/s that a tap gives the ball. */
const KICK = { x: 100, y: 0 };

/** 室内健身. Under the eyes of a tiger one runs differently than under those of a kitten, and watches less for buckets. */
export class map2005 extends DifferencesLevel {
  nodeEye1_1 = bind();
  nodeEye1_2 = bind();

  private _buckets!: Buckets;
  private _bOnTheHuaKuang = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const paintings = this.pair('nodeHua#');
    const boys = this.pair('nodeBoy#');
    this.awaitFind(paintings, {
      onFound: () => {
        dragTogether(paintings, { onDrop: (node) => this._putDown(paintings, node) });
        this._inTurn(this.heroes, boys, '画怎么在地上？');
      },
    });
    paintings.onTouch((event) => {
      if (event.isPull() && !paintings.left.find('ring'))
        this.chat(this.heroes, '两幅画一样吗？\n先点一下');
    });
    cutScene(
      this,
      delay(3),
      call(() => this._inTurn(boys, this.heroes, '别拿桶扣我，我会躲！')),
    );
    this._buckets = new Buckets(this, () => this._bOnTheHuaKuang);
    this._buckets.begin();
    this.pair('nodePaint#').onFirstTap(() => this.onTouchPaint());
    this.pair('nodeBall#').onFirstTap(() => this.onTouchBall());
  }

  /** They stand side by side: two bubbles at once, and one would point at nobody. */
  private _inTurn(who: Pair, other: Pair, line: string): void {
    cutScene(
      this,
      until(() => !isSpeaking(other.left)),
      call(() => this.chat(who, line, 2)),
    );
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
    this.awaitTap(boys, {
      y: 45,
      onFound: () => {
        if (this._buckets.isWaiting) remark(boys.left, '吓死我了！\n哪还顾得上桶！', 2);
      },
    });
  }

  onTouchPaint(): void {
    this.chatAfter(1.4, this.heroes, '哇，飞碟！\n两边都有……');
    this.pair('nodePaint#').run((blind) => {
      const figure = figureOf(blind)!;
      figure.setAnimation('juan', false);
      return [delay(1), on(figure.node, fadeOut(0.5)), destroySelf()];
    });
  }

  onTouchBall(): void {
    for (const ball of this.pair('nodeBall#').both) {
      ball.getComponent(RigidBody)!.linearVelocity = KICK;
    }
  }
}
