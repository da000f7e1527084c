import { call, delay, forever, type Node, seq, tweenTo } from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { ANI } from '@/level/hero/GameHero';
import { comeDown } from '@/level/kit/camera/comeDown';
import { cutScene } from '@/level/kit/cutscene/CutScene';
import { appear } from '@/level/kit/cutscene/steps';
import { splash } from '@/level/kit/sea/splash';
import { remark } from '@/level/kit/speech/remark';
import { isSpeaking } from '@/level/kit/speech/say';

/** Pixels that a thumb may slip on the jump pad, and that the pad has to go up to lay the other one bare. */
const SLIP = 10;
const CLEAR = 116;
/** The covered pad peeps out by so many pixels, after a vain tap or sideways pull and every so many seconds. */
const PEEP = { way: 44, every: 4 };

const VERTICAL_KEYS = ['up', 'space', 'down'];
/** What he says to vain tries, on the pad and on those keys. */
const VAIN = ['上面是天，\n门在下面呀！', '这按钮底下\n好像压着什么……', '把它往上推开\n看看！'];

/**
 * The hero drops from the sky into the sea and swims on top of it. The pad that dives lies under the jump pad, which
 * has to be pushed up first and then swims upwards.
 */
export class Diving extends ComponentBase {
  nodeTouchJump: Node = null!;
  nodeTouchDown: Node = null!;
  /** Bears him until he first dives; from then on the other keeps him in the water. */
  nodeGroudWater: Node = null!;
  nodeGropUp: Node = null!;
  onUncovered: () => void = () => {};
  onDive: () => void = () => {};

  /** The down pad lies bare. */
  bTouchDown = false;
  private bFistTouchMoveJump = false;
  private _tries = 0;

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
    this.registerListeners({
      MSG_ON_KEY_DOWN: (key: string) => VERTICAL_KEYS.includes(key) && this._answerVainTry(),
    });
    cutScene(
      level,
      comeDown(level),
      appear(...pads),
      call(() => this._peepAfter(1)),
      call(() => splash(nodeRole, { at: nodeRole.convertToWorldSpaceAR({ x: 0, y: 40 }) })),
    );
  }

  /** Pads are clear, so the lower one is drawn only where it is out from under the other. */
  private get _face(): Node {
    return this.nodeTouchDown.getChildByName('face')!;
  }

  private _peepAfter(seconds: number): void {
    const peep = seq(
      tweenTo(0.2, { x: -PEEP.way, opacity: 200 }),
      delay(0.4),
      tweenTo(0.2, { x: 0, opacity: 0 }),
      delay(PEEP.every),
    );
    this._face.stopAllActions();
    this._face.runAction(seq(delay(seconds), forever(peep)));
  }

  private _onTouchJump(event: EventTouchEx): void {
    if (this.bTouchDown) return;
    // A thumb that has slipped off the pad cancels.
    const isLifted = event.name === 'ended' || event.name === 'cancelled';
    if (isLifted) this._answerVainTry();
    if (event.name !== 'moved') return;
    this.bFistTouchMoveJump ||= Math.abs(event.getLocation().y - event.getStartLocation().y) > SLIP;
    if (!this.bFistTouchMoveJump) return;
    const pad = this.nodeTouchJump;
    const top = this.nodeTouchDown.y + CLEAR;
    pad.y = Math.min(top, pad.y + Math.max(0, event.getDelta().y));
    this.bTouchDown = pad.y >= top;
    if (pad.y > top - CLEAR) this._reveal(1 - (top - pad.y) / CLEAR);
    if (this.bTouchDown) this.onUncovered();
  }

  private _answerVainTry(): void {
    if (this.bTouchDown || !this.nodeTouchDown.active) return;
    if (this._face.opacity === 0) this._peepAfter(0);
    const { nodeRole: hero } = levelOf(this.node);
    if (isSpeaking(hero)) return;
    remark(hero, VAIN[Math.min(this._tries++, VAIN.length - 1)], 1.8);
  }

  private _reveal(share: number): void {
    this._face.stopAllActions();
    this._face.x = 0;
    this._face.opacity = 255 * share;
  }

  private _dive(): void {
    this.nodeGroudWater.active = false;
    this.nodeGropUp.active = true;
    this.onDive();
    levelOf(this.node).downBegin();
  }
}
