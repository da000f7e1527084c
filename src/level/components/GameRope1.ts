import { BoxCollider, type Collider, type Contact, type Node, type Vec2 } from '@/engine';
import { ComponentBase } from '@/framework';

/** What a balloon hears when its rope has caught something: the caught body. */
export const CONNECT = 'connect';

/** The loose end of a balloon's rope. While the hook is open it catches the first body of a wanted name. */
export class GameRope1 extends ComponentBase {
  /** Names of the nodes it may catch, first that of the balloon's cargo. */
  targetNames: string[] = [];
  /** The balloon that hears of the catch. */
  balloonNode: Node | null = null;
  /** The box collider grows with the rope. */
  bRefreshPhysicCollider = false;

  _bFindingTarget = false;
  _originPos: Vec2 = { x: 0, y: 0 };
  _lastHeight = 0;
  /** What touches the rope now. */
  private _touched = new Set<Collider>();

  /** The hook is open. */
  get bFindingTarget(): boolean {
    return this._bFindingTarget;
  }
  set bFindingTarget(bFindingTarget: boolean) {
    this._bFindingTarget = bFindingTarget;
  }

  override onLoad(): void {
    super.onLoad();
    this._lastHeight = this.node.height;
  }

  override start(): void {
    this._originPos = this.node.position;
  }

  override update(): void {
    this.node.position = this._originPos;
    if (this.bRefreshPhysicCollider && this.node.height !== this._lastHeight) this._fitCollider();
    for (const other of this._touched) this._tryCatch(other);
  }

  private _fitCollider(): void {
    const { height } = this.node;
    const collider = this.node.getComponent(BoxCollider);
    this._lastHeight = height;
    if (!collider?.height) return;
    collider.offsetY *= height / collider.height;
    collider.height = height;
    collider.apply();
  }

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    this._touched.add(other);
    this._tryCatch(other);
  }

  override onEndContact(_contact: Contact, _self: Collider, other: Collider): void {
    this._touched.delete(other);
  }

  private _tryCatch(other: Collider): void {
    if (!this._bFindingTarget || !this.targetNames.includes(other.node.name)) return;
    this._bFindingTarget = false;
    this.balloonNode?.emit(CONNECT, other.body);
  }
}
