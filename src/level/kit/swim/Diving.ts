import { Component, call, type Node } from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { ANI } from '@/level/hero/GameHero';
import { comeDown } from '../camera/comeDown';
import { cutScene } from '../cutscene/CutScene';
import { appear } from '../cutscene/steps';
import { splash } from '../sea/splash';

/** Pixels that a thumb may slip on the jump pad, and that the pad has to go up to lay the other one bare. */
const SLIP = 10;
const CLEAR = 116;
/** Opacity of the down pad while it only shimmers through the other. */
const COVERED = 110;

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
    const { controls, nodeRole, _role } = level;
    const pads = [this.nodeTouchDown, this.nodeTouchJump];
    for (const pad of pads) pad.active = false;
    this.nodeTouchDown.opacity = COVERED;
    _role.setPose({ [ANI.idle]: ANI.jump, [ANI.walk]: ANI.jump });
    controls.steer({
      ...controls.swimming,
      down: { ...controls.swimming.down, begin: () => this._dive() },
    });
    controls.refuseWhile(() => !this.bTouchDown, 'jump', 'down');
    registerTouchHandler(this.nodeTouchJump, this._onTouchJump, this);
    cutScene(
      level,
      comeDown(level),
      appear(...pads),
      call(() => splash(nodeRole, { at: nodeRole.convertToWorldSpaceAR({ x: 0, y: 40 }) })),
    );
  }

  private _onTouchJump(event: EventTouchEx): void {
    if (this.bTouchDown || event.name !== 'moved') return;
    this.bFistTouchMoveJump ||= Math.abs(event.getLocation().y - event.getStartLocation().y) > SLIP;
    if (!this.bFistTouchMoveJump) return;
    const pad = this.nodeTouchJump;
    const top = this.nodeTouchDown.y + CLEAR;
    pad.y = Math.min(top, pad.y + Math.max(0, event.getDelta().y));
    this.bTouchDown = pad.y >= top;
    if (!this.bTouchDown) return;
    this.nodeTouchDown.opacity = 255;
    this.onUncovered();
  }

  private _dive(): void {
    this.nodeGroudWater.active = false;
    this.nodeGropUp.active = true;
    this.onDive();
    levelOf(this.node).downBegin();
  }
}
