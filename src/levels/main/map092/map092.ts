import {
  backOut,
  call,
  delay,
  destroySelf,
  fadeOut,
  instantiate,
  Label,
  meanwhile,
  moveTo,
  type Node,
  RigidBody,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  ActionPad,
  cutScene,
  dragAndDrop,
  GROUND_Y,
  remark,
  turnTo,
  win,
  wobble,
} from '@/level/kit';
import { Timing } from '@/level/kit/timing';
import { react } from '@/sets/audience';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Blocker, Blocking } from './Blocker';
import { Ball, BOARD, PERCH, SPOT } from './court';

/** Where the ball leaves his hands. */
const RELEASE = { x: SPOT + 30, y: GROUND_Y + 90 };
/** px/s of a clean shot at either height of the board, and by which a poor one is off, both ways. */
const THROW = { x: 320, raised: 750, lowered: 650 };
const OFF = { low: -50, hit: 0, high: 50 };
/** px/s at which it drops through. */
const OUT_OF_THE_NET = { x: -30, y: -120 };
/** Seconds for which a thrown ball stays on the court. */
const BALL_LIFE = 8;
/** Seconds of his throw that are skipped, since the ball leaves at once. */
const WIND_UP = 0.25;
/** Seconds until the next monster has climbed up. */
const RELIEF = 0.8;
const THROW_SOUND = 125;

/** 超级大盖帽. The monster swats every ball. Raise the backboard, and it leaps into that instead. */
export class map092 extends mapBase {
  nodeBallProp = bind();
  nodeBallParent = bind();
  nodeMonsterParent = bind();
  nodeLanBan = bind();
  nodeAudience = bind();
  nodeBar = bind(Timing);
  labelBaskets = bind(Label);
  labelBlocks = bind(Label);
  buttonShoot = bind(ActionPad, this.onTouchButtonShoot);

  _bMonsterDead = false;
  private _blocks = 0;
  /** The one on the box. */
  private _blocker: Blocking | null = null;

  private get _bHasBall(): boolean {
    return this.nodeBallProp.opacity > 0;
  }
  private set _bHasBall(bHasBall: boolean) {
    this.nodeBallProp.opacity = bHasBall ? 255 : 0;
    this._role.setPose(bHasBall ? 'lanqiu' : null);
  }

  private get _setting(): keyof typeof BOARD {
    return this.nodeLanBan.y >= (BOARD.raised + BOARD.lowered) / 2 ? 'raised' : 'lowered';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const board = this.nodeLanBan;
    const { rules } = dragAndDrop(board, {
      axis: 'y',
      threshold: 50,
      bounds: { bottom: BOARD.lowered, top: BOARD.raised },
      solid: true,
      miss: 'stay',
      onTap: () => wobble(board),
      onStart: () => (rules.threshold = 0),
      // Its pole stays behind the floor.
      onMove: () => (board.zIndex = 0),
      onMiss: () => board.runAction(tweenTo(0.05, { y: BOARD[this._setting] })),
    });
    this._postBlocker();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map4]]: this.onMsgGameMap4,
    });
  }

  // --- the hero

  /** At the cart. */
  onMsgGameMap2(): void {
    if (!this._bHasBall) this._bHasBall = true;
  }

  /** On the mark. */
  onMsgGameMap1(): void {
    if (!this._bHasBall || this.buttonShoot.shown) return;
    this.disableRoleMove();
    this._role.setSpeed({ x: 0, y: 0 });
    turnTo(this.nodeRole, 1);
    this.nodeRole.runAction(moveTo(0.1, SPOT, GROUND_Y));
    this.buttonShoot.show();
  }

  onTouchButtonShoot(): void {
    const { nodeBar: bar } = this;
    this.buttonShoot.setText(bar.isRunning ? '投篮' : '出手');
    if (bar.isRunning) this._shoot(OFF[bar.stop()]);
    else bar.showBar();
  }

  private _shoot(off: number): void {
    const ball = instantiate(Ball());
    ball.setPosition(RELEASE.x, RELEASE.y);
    this.nodeBallParent.addChild(ball);
    const body = ball.getComponent(RigidBody)!;
    body.linearVelocity = { x: THROW.x + off, y: THROW[this._setting] + off };
    body.angularVelocity = 400;
    ball.runAction(seq(delay(BALL_LIFE), fadeOut(0.4), destroySelf()));
    mgrSound.play(THROW_SOUND);
    this._bHasBall = false;
    this._role.playAni(['lanqiu_toulan', 'idle']);
    this._role.spineRef.skeleton.setTime(WIND_UP);
    this.buttonShoot.hide();
    this.enableRoleMove();
    this._sendBlocker();
  }

  /** Something is in the net. */
  onMsgGameMap4(touch?: TriggerPayload): void {
    const { node, body } = touch!.otherCollider!;
    if (node.name !== 'nodeBall' || body!.linearVelocity.y >= 0) return;
    body!.linearVelocity = OUT_OF_THE_NET;
    this.labelBaskets.text = '1';
    cutScene(this, meanwhile(react(this.nodeAudience, 'dance')), win(0.5));
  }

  // --- the monsters

  private _postBlocker(): void {
    if (this._bMonsterDead || this._blocker) return;
    const monster = instantiate(Blocker());
    monster.setPosition(PERCH.x, PERCH.y);
    this.nodeMonsterParent.addChild(monster);
    const [figure] = monster.children;
    figure.scaleY = 0;
    figure.runAction(scaleTo(0.25, -1, 1).ease(backOut));
    this._blocker = monster.getComponent(Blocking)!;
    this._blocker.onSwat = () => this._countBlock(figure);
    this._blocker.onCrash = () => (this._bMonsterDead = true);
  }

  private _countBlock(blocker: Node): void {
    this.labelBlocks.text = String(++this._blocks);
    remark(blocker, '这篮筐的高度，\n正合我的手！', 2);
    cutScene(this, react(this.nodeAudience, 'jingya', 'idle'));
  }

  private _sendBlocker(): void {
    this._blocker?.leap();
    this._blocker = null;
    const relieve = call(() => this._postBlocker());
    cutScene(this, delay(RELIEF), relieve);
  }
}
