import { bind } from '@/framework';
import { GameDoorActor } from '@/level/components/GameDoorActor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { GROUND_Y } from '@/level/measures';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { EndlessLevel } from './EndlessLevel';

/** Pixels from which the door notices the hero. */
const NOTICES = 200;

/** The exit, a `RunawayDoor`, gets up when the hero comes near, and keeps its distance from then on. */
export class RunawayDoorLevel extends EndlessLevel {
  nodeDoorEnd = bind();
  nodeDoorSpine = bind(GameDoorActor);

  _bDoorFollow = false;
  /** It can't get away. */
  _bHoldDoor = false;
  /** The hero has reached it. */
  _bCaught = false;
  /** The door's distance from the hero. */
  _spacingX = 0;
  _spacingY = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: () => void (this._bCaught = true) });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || this._bCaught) return;
    this.tryDoorFollow();
    this.refreshDoorEnd();
  }

  tryDoorFollow(): void {
    if (this._bDoorFollow || this.nodeRole.x + NOTICES < this.nodeDoorEnd.x) return;
    this._bDoorFollow = true;
    this.nodeDoorSpine.doFollowHero();
    this.updateSpacing();
  }

  updateSpacing(): void {
    this._spacingX = this.nodeDoorEnd.x - this.nodeRole.x;
    this._spacingY = this.nodeDoorEnd.y - this.nodeRole.y;
  }

  /** Its top never leaves the screen, nor its foot the ground. */
  refreshDoorEnd(): void {
    if (!this._bDoorFollow || this._bHoldDoor) return;
    const { nodeDoorEnd: door, nodeRole } = this;
    const highest = mgrDirector.height / 2 - (1 - door.anchorY) * door.height;
    const y = nodeRole.y + this._spacingY;
    door.setPosition(nodeRole.x + this._spacingX, Math.max(GROUND_Y, Math.min(y, highest)));
    this.updateSpacing();
  }
}
