import { call, delay, forever, moveTo, type Node, seq, tweenTo } from '@/engine';
import {
  ComponentBase,
  type EventTouchEx,
  registerTouchHandler,
  unregisterTouchHandler,
} from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { ANI } from '@/level/hero/GameHero';
import { comeDown } from '@/level/kit/camera/comeDown';
import { cutScene } from '@/level/kit/cutscene/CutScene';
import { appear } from '@/level/kit/cutscene/steps';
import { splash } from '@/level/kit/sea/splash';
import { remark } from '@/level/kit/speech/remark';
import { isSpeaking } from '@/level/kit/speech/say';
import { wobble } from '@/level/motion/wobble';
import { Cork } from './Cork';

/** Pixels that a thumb may slip on the jump pad, and that one pad has to go up or aside to lay the other one bare. */
const SLIP = 10;
const CLEAR = { up: 116, aside: 70 };
/** Share of that from which on a pad that is let go does the rest by itself: two pads in sight have to work. */
const ENOUGH = 0.35;
/** After so many seconds the covered pad peeps out by so many pixels, and again every so many seconds. */
const PEEP = { after: 25, way: 44, every: 4 };

/** The jump pad sits loosely: it shakes every so many seconds. */
const LOOSE = 6;

const VERTICAL_KEYS = ['up', 'space', 'down'];
/** What he says to vain tries, on the pad and on those keys: before the other pad has peeped out, and from then on. */
const VAIN = {
  early: ['上面是天，\n门在下面呀！', '越使劲，\n浮得越高……', '再使劲，\n按钮都要松了！'],
  late: ['这按钮底下\n好像压着什么……', '把它推开看看！'],
};
/** And when he pushes the pad down, where only the edge of the screen is. */
const DOWNWARDS = ['往下推不动，\n到底了……', '换个方向\n推推看？'];
/** And when a pad was let go halfway. */
const HALFWAY = '咦，底下还有一个！';

/**
 * The hero drops from the sky into the sea and swims on top of it. The pad that dives lies under the jump pad, which
 * has to be pushed off it first and then swims upwards.
 */
export class Diving extends ComponentBase {
  nodeTouchJump: Node = null!;
  nodeTouchDown: Node = null!;
  /** Bears him until he first dives; from then on the other keeps him in the water. */
  nodeGroudWater: Node = null!;
  nodeGropUp: Node = null!;
  onUncovered: () => void = () => {};
  onDive: () => void = () => {};
  /** The player has done that before: the pads come apart by themselves. */
  bKnown = false;

  /** The down pad lies bare. */
  bTouchDown = false;
  private bFistTouchMoveJump = false;
  private _tries = 0;
  private _bPeeped = false;
  private _pushesDown = 0;
  private _cork: Cork = null!;

  override start(): void {
    const level = levelOf(this.node);
    const { controls, nodeRole, _role } = level;
    const pads = [this.nodeTouchDown, this.nodeTouchJump];
    for (const pad of pads) pad.active = false;
    this._face.opacity = 0;
    _role.setPose({ [ANI.idle]: ANI.jump, [ANI.walk]: ANI.jump });
    controls.steer({
      ...controls.swimming,
      down: { ...controls.swimming.down, begin: () => this._dive() },
    });
    controls.refuseWhile(() => !this.bTouchDown, 'jump', 'down');
    registerTouchHandler(this.nodeTouchJump, this._onTouchJump, this);
    registerTouchHandler(this._face, this._onTouchFace, this);
    this._cork = nodeRole.addComponent(Cork, { figure: _role.spineRef });
    this.registerListeners({
      MSG_ON_KEY_DOWN: (key: string) => VERTICAL_KEYS.includes(key) && this._answerVainTry(),
    });
    cutScene(
      level,
      comeDown(level),
      appear(...pads),
      call(() => this._peepAfter(PEEP.after)),
      call(() => this._rattleOn()),
      call(() => splash(nodeRole, { at: nodeRole.convertToWorldSpaceAR({ x: 0, y: 40 }) })),
      call(() => this.bKnown && !this.bTouchDown && this._uncover()),
    );
  }

  /** Pads are clear, so the lower one is drawn only where it is out from under the other. */
  private get _face(): Node {
    return this.nodeTouchDown.getChildByName('face')!;
  }

  private _peepAfter(seconds: number): void {
    const peep = seq(
      call(() => this._notePeep()),
      tweenTo(0.2, { x: -PEEP.way, y: 0, opacity: 200 }),
      delay(0.9),
      tweenTo(0.2, { x: 0, opacity: 0 }),
      delay(PEEP.every),
    );
    this._face.stopAllActions();
    this._face.runAction(seq(delay(seconds), forever(peep)));
  }

  private _rattleOn(): void {
    const rattle = call(() => !this.bTouchDown && wobble(this.nodeTouchJump, null));
    this.node.runAction(forever(seq(delay(LOOSE), rattle)));
  }

  /** From now on he knows more. */
  private _notePeep(): void {
    if (!this._bPeeped) this._tries = 0;
    this._bPeeped = true;
  }

  /** Up or aside; downwards there is only the edge of the screen. */
  private _onTouchJump(event: EventTouchEx): void {
    if (this.bTouchDown) return;
    const { nodeTouchJump: pad, nodeTouchDown: covered } = this;
    if (event.name === 'moved') {
      const { x, y } = event.getLocation();
      const from = event.getStartLocation();
      this.bFistTouchMoveJump ||= Math.max(Math.abs(y - from.y), Math.abs(x - from.x)) > SLIP;
      if (!this.bFistTouchMoveJump) return;
      const delta = event.getDelta();
      const top = covered.y + CLEAR.up;
      pad.setPosition(pad.x + delta.x, Math.min(top, pad.y + Math.max(0, delta.y)));
      this._reveal();
    } else if (isLifted(event)) {
      // A thumb that slips a little at each tap hasn't pulled.
      if (event.isPull() && this._apart >= ENOUGH) {
        this._uncover();
        return;
      }
      if (this.bFistTouchMoveJump) wobble(pad);
      if (this._apart > 0.2) this._say(HALFWAY);
      else if (isPushedDown(event)) this._answerPushDown();
      else this._answerVainTry();
    }
  }

  /** The covered pad itself, when it peeps out. */
  private _onTouchFace(event: EventTouchEx): void {
    if (this.bTouchDown) return;
    const { _face: face } = this;
    if (event.name === 'began') {
      face.stopAllActions();
      face.opacity = 200;
    } else if (event.name === 'moved') {
      const { x, y } = event.getDelta();
      face.setPosition(face.x + x, face.y + y);
      if (Math.hypot(face.x, face.y) >= CLEAR.aside) this._uncover();
    } else if (isLifted(event)) {
      if (this._apart >= ENOUGH) this._uncover();
      else if (this._apart > 0) this._reveal();
      else {
        this._peepAfter(0);
        this._say(VAIN.late[0]);
      }
    }
  }

  /** From 0, covered, to 1, bare. */
  private get _apart(): number {
    const { nodeTouchJump: pad, nodeTouchDown: covered } = this;
    const up = (pad.y - covered.y) / CLEAR.up;
    return Math.max(0, up, Math.abs(pad.x - covered.x) / CLEAR.aside);
  }

  private _reveal(): void {
    const { _face: face, _apart: apart } = this;
    face.stopAllActions();
    face.setPosition(0, 0);
    face.opacity = 255 * Math.min(1, apart);
    if (apart >= 1) this._uncover();
  }

  /** One pad above the other, whichever way they came apart. */
  private _uncover(): void {
    const { nodeTouchJump: pad, nodeTouchDown: covered, _face: face } = this;
    this.bTouchDown = true;
    this._cork.enabled = false;
    unregisterTouchHandler(face);
    face.stopAllActions();
    face.runAction(tweenTo(0.15, { x: 0, y: 0, opacity: 255 }));
    pad.runAction(moveTo(0.15, covered.x, covered.y + CLEAR.up));
    this.onUncovered();
  }

  private _answerPushDown(): void {
    const line = DOWNWARDS[Math.min(this._pushesDown, DOWNWARDS.length - 1)];
    if (this._say(line)) this._pushesDown++;
  }

  private _answerVainTry(): void {
    if (this.bTouchDown || !this.nodeTouchDown.active) return;
    const lines = this._bPeeped ? VAIN.late : VAIN.early;
    if (this._say(lines[this._tries % lines.length])) this._tries++;
  }

  private _say(line: string): boolean {
    const { nodeRole: hero } = levelOf(this.node);
    if (isSpeaking(hero)) return false;
    remark(hero, line, 1.8);
    return true;
  }

  private _dive(): void {
    this.nodeGroudWater.active = false;
    this.nodeGropUp.active = true;
    this.onDive();
    levelOf(this.node).downBegin();
  }
}

/** A thumb that has slipped off the pad cancels. */
const isLifted = ({ name }: EventTouchEx) => name === 'ended' || name === 'cancelled';

const isPushedDown = (event: EventTouchEx) =>
  event.isPull() && event.getLocation().y < event.getStartLocation().y;
