import {
  type Action,
  BoxCollider,
  Component,
  call,
  delay,
  later,
  moveBy,
  type Node,
  RigidBody,
  ref,
  Sprite,
  seq,
} from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { GROUND_Y, Picture, sound } from '@/level/kit';

const SIZE = { width: 110, height: 100 };
/** Pixels and seconds of a lift, and seconds from there until it comes down. */
const LIFT = { by: 120, time: 0.2, stays: 2.2 };
const SOUND = { up: 121, down: 120 };

/** A hat that is lifted for a while. Its node stands at its brim. */
export class Hat extends Component {
  /** Where what comes out of it appears. */
  propPos: Node = null!;
  /** Of the stage. */
  side: -1 | 1 = 1;

  isUp = false;
  onDown = false;
  /** The hero is caught under it. */
  tieHero = false;
  isKill = false;

  set isSolid(isSolid: boolean) {
    const box = this.node.getComponent(BoxCollider)!;
    box.sensor = !isSolid || this.isKill;
    box.apply();
  }

  /** It rises, and comes down again as soon as it `mayFall`. */
  onHatUp(mayFall: () => boolean): void {
    this.isUp = true;
    this.tieHero = false;
    this.isSolid = false;
    this.node.runAction(
      seq(
        sound(SOUND.up),
        moveBy(LIFT.time, 0, LIFT.by),
        call(() => (this.isSolid = true)),
      ),
    );
    this.node.runAction(this.onHatDownDelay(mayFall));
  }

  onHatDownDelay(mayFall: () => boolean): Action {
    return seq(
      delay(LIFT.stays),
      later(() => (mayFall() ? this._fall() : this.onHatDownDelay(mayFall))),
    );
  }

  squash(): void {
    const look = this.node.children[0].getComponent(Sprite)!;
    this.isKill = true;
    this.isUp = this.onDown = this.isSolid = false;
    this.node.stopAllActions();
    look.path = '2d/map119/hatCrumpled';
    this.node.runAction(
      seq(
        delay(0.05),
        call(() => (look.path = '2d/map119/hatFlat')),
        moveBy(0.1, 0, GROUND_Y - this.node.y),
      ),
    );
  }

  private _fall(): Action[] {
    this.onDown = true;
    this.isSolid = false;
    return [sound(SOUND.down), moveBy(LIFT.time, 0, -LIFT.by), call(() => this._land())];
  }

  /** What still lies under it is gone again. */
  private _land(): void {
    this.isUp = this.onDown = false;
    this.isSolid = !this.tieHero;
    for (const prop of [...this.propPos.children]) if (Math.abs(prop.x) < 50) prop.destroy();
  }
}

/** It waits above the screen. `name` and `Pos` is the place of its props, which the level brings. */
export const TopHat = ({ name, x, side }: { name: string; x: number; side: -1 | 1 }) => (
  <node name={name} x={x} y={520} {...SIZE} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider friction={0} />
    <GameBodyMsg msgId={GameMsgIds.map1} />
    <Hat propPos={ref(`${name}Pos`)} side={side} />
    <Picture path="2d/map119/hat" anchorY={0} />
  </node>
);
