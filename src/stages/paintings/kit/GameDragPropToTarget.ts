import { call, moveTo, type Node, seq, type Vec2 } from '@/engine';
import {
  ComponentBase,
  type EventTouchEx,
  type GameModel,
  registerTouchHandler,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { GameTaskTarget } from './GameTaskTarget';

/** Event of the target whose prop was let go elsewhere, with the touch that did it. */
export const PROP_MISPLACED = 'misplaced';

/** A thing that belongs to some place of a painting: dropped there, it solves a task. */
export class GameDragPropToTarget extends ComponentBase {
  taskId = 1;
  /** Mode of the painting that has this task. */
  gameModel: GameModel = 0;
  /** Where it belongs. */
  dragTarget: Node | null = null;

  _startPos: Vec2 = { x: 0, y: 0 };
  _bTouchedTarget = false;
  /** On its way back, or at home: hears no touches. */
  _bFlying = false;
  /** The one that carries it. */
  private _finger: number | null = null;

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, this._onTouch, this);
  }

  private _onTouch(event: EventTouchEx): void {
    if (this._bFlying) return;
    if (event.name === 'began' && this._finger === null) {
      this._finger = event.id;
      this._jumpBesideFinger(event);
    }
    if (event.name === 'began' || event.id !== this._finger) return;
    if (event.name === 'moved') {
      this._follow(event.getDelta());
      return;
    }
    this._finger = null;
    if (this._bTouchedTarget) this._arrive(this.dragTarget!);
    else this._return(event);
  }

  /** So that the finger doesn't hide it. */
  private _jumpBesideFinger(event: EventTouchEx): void {
    const { node } = this;
    this._startPos = node.position;
    this._bTouchedTarget = false;
    const { x, y } = node.parent!.convertToNodeSpaceAR(event.getStartLocation());
    node.setPosition(x - node.anchorX * node.width, y + node.anchorY * node.height);
  }

  private _follow({ x, y }: Vec2): void {
    const { node, dragTarget } = this;
    node.setPosition(node.x + x, node.y + y);
    if (!dragTarget) return;
    const place = Tools.calcNodeBoundingBoxToWorld(dragTarget);
    this._bTouchedTarget = Tools.calcNodeBoundingBoxToWorld(node).intersects(place);
  }

  private _arrive(target: Node): void {
    const { node, taskId, gameModel } = this;
    this._bFlying = true;
    const world = node.worldPosition;
    node.parent = target;
    node.worldPosition = world;
    target.getComponent(GameTaskTarget)?.markFinded();
    this.sendMsg(GameMsgStrs[GameMsgIds.propFinded], { taskId, gameModel });
    unregisterTouchHandler(node);
    target.emit('playAni', node, target);
  }

  private _return(event: EventTouchEx): void {
    this.dragTarget?.emit(PROP_MISPLACED, event);
    this._bFlying = true;
    const done = call(() => {
      this._bFlying = false;
    });
    this.node.runAction(seq(moveTo(0.3, this._startPos.x, this._startPos.y), done));
  }
}
