import { Component, call, delay, forever, type Node, seq } from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { ANI } from '@/level/hero/GameHero';
import { comeDown } from '@/level/kit/camera/comeDown';
import { cutScene } from '@/level/kit/cutscene/CutScene';
import { appear } from '@/level/kit/cutscene/steps';
import { splash } from '@/level/kit/sea/splash';
import { remark } from '@/level/kit/speech/remark';
import { wobble } from '@/level/motion/wobble';

/** Pixels that a thumb may slip on the jump pad, and that the pad has to go up to lay the other one bare. */
const SLIP = 10;
const CLEAR = 90;
/** The jump pad sits loosely: it shakes every so many seconds. */
const LOOSE = 6;

/**
 * The hero drops from the sky into the sea and swims on top of it. The pad that dives lies under the jump pad, which
 * has to be pushed up first and then swims upwards.
 */
export class Diving extends Component {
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

  override start(): void {
    const level = levelOf(this.node);
    const { nodeRole, _role } = level;
    const water = this.nodeGroudWater;
    const pads = [this.nodeTouchDown, this.nodeTouchJump];
    for (const pad of pads) pad.active = false;
    this._face.opacity = 0;
    _role.setPose({ [ANI.idle]: ANI.jump, [ANI.walk]: ANI.jump });
    this._steer();
    registerTouchHandler(this.nodeTouchJump, this._onTouchJump, this);
    const rattle = call(() => !this.bTouchDown && wobble(this.nodeTouchJump, null));
    cutScene(
      level,
      comeDown(level),
      appear(...pads),
      // On the surface: his feet are still a little above it.
      call(() => splash(nodeRole, { at: water.convertToWorldSpaceAR({ x: nodeRole.x, y: 40 }) })),
      forever(seq(delay(LOOSE), rattle)),
    );
  }

  /** Pads are clear, so the lower one is drawn only where it is out from under the other. */
  private get _face(): Node {
    return this.nodeTouchDown.getChildByName('face')!;
  }

  private _steer(): void {
    const level = levelOf(this.node);
    const { controls } = level;
    controls.steer({
      ...controls.swimming,
      jump: { begin: () => this.bTouchDown && level.upBegin(), end: () => this._surface() },
      down: { begin: () => this.bTouchDown && this._dive(), end: () => level.downEnd() },
    });
  }

  private _surface(): void {
    const level = levelOf(this.node);
    if (this.bTouchDown) level.upEnd();
    else remark(level.nodeRole, '越使劲，\n浮得越高……', 1.8);
  }

  private _onTouchJump(event: EventTouchEx): void {
    if (this.bTouchDown || event.name !== 'moved') return;
    this.bFistTouchMoveJump ||= Math.abs(event.getLocation().y - event.getStartLocation().y) > SLIP;
    if (!this.bFistTouchMoveJump) return;
    const { nodeTouchJump: pad, nodeTouchDown: covered } = this;
    pad.y += Math.max(0, event.getDelta().y);
    this._reveal((pad.y - covered.y) / CLEAR);
  }

  private _reveal(share: number): void {
    if (share <= 0) return;
    this._face.opacity = 255 * Math.min(1, share);
    this.bTouchDown = share >= 1;
    if (this.bTouchDown) this.onUncovered();
  }

  private _dive(): void {
    this.nodeGroudWater.active = false;
    this.nodeGropUp.active = true;
    this.onDive();
    levelOf(this.node).downBegin();
  }
}
