import { type Collider, type Contact, clone, type Node, RigidBody } from '@/engine';
import { ComponentBase, Timer } from '@/framework';
import { isHero } from '@/level/hero/isHero';

/** Seconds between two looks for shots whose time is over. */
const CLEAN_UP = 0.1;

/** A launcher: from the hero's first touch on it shoots copies of a node. */
export class GameBodyTriggerFire extends ComponentBase {
  /** The muzzle. Shots leave it along its upward side. */
  fireNode: Node | null = null;
  /** What is shot; itself it stays where it is, usually hidden. */
  targetNode: Node | null = null;
  /** px/s */
  speed = 400;
  /** Shots in all; -1 for ever more. */
  fireCount = -1;
  /** Seconds between two shots, and for which a shot lives; -1 for good. */
  fireInterval = 1;
  destroyDelayTime = 3;
  /** Doesn't wait for the hero. */
  bStartOnLoad = false;

  _bStarted = false;
  _curCount = 0;
  /** Living shots, the oldest first. */
  allGenNodes: Node[] = [];

  override onLoad(): void {
    super.onLoad();
    Timer.callLoop(CLEAN_UP, () => this.onTimerLoop(), this.node);
    if (this.bStartOnLoad) this.tryStartFire();
  }

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (isHero(other)) this.tryStartFire();
  }

  tryStartFire(): void {
    if (this._bStarted) return;
    this._bStarted = true;
    this.tryFire();
    Timer.callLoop(this.fireInterval, () => this.tryFire(), this.node);
  }

  tryFire(): void {
    const { targetNode, fireNode } = this;
    if (!targetNode?.parent) return;
    if (this.fireCount !== -1 && this._curCount >= this.fireCount) return;
    this._curCount++;
    const shot = clone(targetNode);
    const muzzle = fireNode ?? this.node;
    shot.position = targetNode.parent.convertToNodeSpaceAR(muzzle.worldPosition);
    shot.angle = muzzle.angle;
    shot.active = true;
    targetNode.parent.addChild(shot);
    this._launch(shot);
    if (this.destroyDelayTime >= 0)
      Timer.callLater(this.destroyDelayTime, () => shot.destroy(), shot);
    this.allGenNodes.push(shot);
  }

  private _launch(shot: Node): void {
    const body = shot.getComponent(RigidBody);
    const radians = (shot.angle * Math.PI) / 180;
    if (!body) return;
    body.linearVelocity = {
      x: this.speed * Math.sin(-radians),
      y: this.speed * Math.cos(-radians),
    };
  }

  onTimerLoop(): void {
    this.allGenNodes = this.allGenNodes.filter(({ isValid }) => isValid);
  }
}
