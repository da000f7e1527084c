import { type Mask, physics, RigidBody, type Sprite, screenToWorld, type Vec2 } from '@/engine';
import {
  ComponentBase,
  type EventTouchEx,
  RolePartType,
  registerTouchHandler,
  Tools,
} from '@/framework';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { wardrobe } from '../hero/outfit';
import { MyPhysicsCollider } from './MyPhysicsCollider';

const LINE_WIDTH = 10;
/** Least pixels between two points. */
const STEP = 10;
const DENSITY = 25;
const FRICTION = 1;

/**
 * A surface for one stroke. What the finger draws becomes a body and falls; the level offers a copy of the surface
 * for the next one.
 */
export class PhysicLine extends ComponentBase {
  /** 遮罩: its shape is the stroke. */
  mask: Mask | null = null;
  /** 画线图: the pen's picture, seen through it. */
  spritePen: Sprite | null = null;

  private _points: Vec2[] = [];
  private _bEnd = false;

  /** The stroke, in this node's space. */
  get points(): Vec2[] {
    return this._points;
  }
  /** It is finished, and whatever touches the surface now draws nothing. */
  get bEnd(): boolean {
    return this._bEnd;
  }

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, this.onTouchEvent, this);
    this._prepareMask();
    this.refreshPen();
    this.registerListeners({ MSG_ROLE_PART_CHANGE: this.onMsgRolePartChange });
  }

  private _prepareMask(): void {
    if (!this.mask) return;
    const { graphics } = this.mask;
    graphics.lineJoin = 'round';
    graphics.lineCap = 'round';
    graphics.strokeColor = { r: 0, g: 0, b: 0, a: 255 };
    graphics.lineWidth = LINE_WIDTH;
    graphics.clear();
  }

  // --- the pen

  refreshPen(): void {
    const worn = wardrobe.getRolePart(RolePartType.pen);
    const pen = partOf(worn ?? mgrCfg.get_from_part_type_db(RolePartType.pen)?.defaultPartId);
    if (!pen || !this.spritePen) return;
    this.spritePen.loadSpriteFrameAndKeepSize(pen.resources);
    this.spritePen.node.color = { r: 255, g: 255, b: 255 };
  }

  onMsgRolePartChange(partId: number | null): void {
    if (partOf(partId)?.type === RolePartType.pen) this.refreshPen();
  }

  // --- the stroke

  onTouchEvent(event: EventTouchEx): void {
    if (this._bEnd) return;
    const at = screenToWorld(this.node, event.getLocation());
    if (event.name === 'began') this.beginDraw(at);
    if (event.name === 'ended') this.endDraw();
    if (event.name !== 'moved') return;
    this.moveDraw(at);
    if (!Tools.calcNodeBoundingBoxToWorld(this.node).contains(at)) this.endDraw();
  }

  /** @param at a world point, as for `moveDraw` */
  beginDraw(at: Vec2): void {
    this.clearPoint();
    this.addPoint(this.node.convertToNodeSpaceAR(at));
  }

  /** A stroke never passes through a body: it goes on where the finger can be reached again. */
  moveDraw(at: Vec2): void {
    const last = this._points.at(-1);
    if (!last) return;
    const point = this.node.convertToNodeSpaceAR(at);
    if (Tools.pDistance(last, point) < STEP) return;
    const from = this.node.convertToWorldSpaceAR(last);
    if (physics.rayCast(from, at).length === 0) this.addPoint(point);
  }

  endDraw(): void {
    this._bEnd = true;
    const collider = this.node.addComponent(MyPhysicsCollider, {
      lineWidth: LINE_WIDTH,
      points: this._points,
      density: DENSITY,
      friction: FRICTION,
    });
    collider.apply();
    const body = this.node.getComponent(RigidBody);
    if (body) body.enabledContactListener = true;
    this.sendMsg(GameMsgStrs[GameMsgIds.drawLineEnd]);
  }

  clearPoint(): void {
    this._points = [];
    this.mask?.graphics.clear();
  }

  addPoint(point: Vec2): void {
    this._points.push(point);
    if (!this.mask) return;
    const { graphics } = this.mask;
    if (this._points.length === 1) graphics.moveTo(point.x, point.y);
    graphics.lineTo(point.x, point.y);
    graphics.stroke();
  }
}

const partOf = (id: number | null | undefined) => (id ? mgrCfg.get_from_part_db(id) : null);
