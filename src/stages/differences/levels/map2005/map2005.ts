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
import { animate, cutScene, figureOf, isSpeaking, overlaps, remark, wobble } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { DifferencesLevel, dragTogether, type Pair } from '@/stages/differences/kit';
import { Buckets } from './Buckets';

/** px/s that a tap gives the ball, and with which it bounces off somebody's head. */
const KICK = { x: 100, y: 0 };
const REBOUND = { x: -90, y: 240 };
const CLANG = 107;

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
    const warning = this.bWiser ? '画没挂好，\n扣桶我准躲！' : '别拿桶扣我，我会躲！';
    cutScene(
      this,
      delay(3),
      call(() => this._inTurn(boys, this.heroes, warning)),
    );
    this._buckets = new Buckets(this, () => this._bOnTheHuaKuang);
    this._buckets.begin();
    const blinds = this.pair('nodePaint#');
    blinds.onFirstTap(() => this.onTouchPaint());
    blinds.onTouch((event) => {
      if (!event.isPull()) return;
      blinds.release();
      this.onTouchPaint();
    });
    const balls = this.pair('nodeBall#');
    balls.onFirstTap(() => this.onTouchBall());
    dragTogether(balls, { onDrop: (ball) => this._pass(balls, ball) });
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

  /** Somebody gets the ball at his head. */
  private _pass(balls: Pair, ball: Node): void {
    const isAt = (who: Pair) => overlaps(ball, who.beside(balls, ball));
    const boys = this.pair('nodeBoy#');
    if (!isAt(boys)) {
      if (isAt(this.heroes)) this.chat(this.heroes, '别传我，\n我胳膊短！');
      return;
    }
    for (const each of balls.both) each.getComponent(RigidBody)!.linearVelocity = REBOUND;
    mgrSound.play(CLANG);
    for (const boy of boys.both) {
      wobble(boy);
      remark(boy, this._buckets.isWornBy(boy) ? '当！……\n谁在敲钟？' : '传什么球！\n没看我跑步呢');
    }
  }

  onTouchBall(): void {
    for (const ball of this.pair('nodeBall#').both) {
      ball.getComponent(RigidBody)!.linearVelocity = KICK;
    }
  }
}
