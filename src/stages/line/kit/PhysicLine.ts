import {
  getHost,
  type Mask,
  type Node,
  physics,
  type Rect,
  RigidBody,
  type Sprite,
  screenToWorld,
  type Vec2,
} from '@/engine';
import {
  ComponentBase,
  type EventTouchEx,
  RolePartType,
  registerTouchHandler,
  Tools,
} from '@/framework';
import { LetPenPass } from '@/level/components/LetPenPass';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { Soil } from '@/level/kit/ground/Soil';
import { showTipBelow } from '@/level/showLevelTip';
import { passTry, somethingAnswers } from '@/level/touch/AnswersTry';
import { mgrRole } from '@/player/outfit/mgrRole';
import { partOf } from '@/player/outfit/parts';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { isFast } from './BulletWhenFast';
import { MyPhysicsCollider } from './MyPhysicsCollider';
import { lengthOf } from './points';

const LINE_WIDTH = 10;
/** Least pixels between two points. */
const STEP = 10;
/** Pixels from which ink is a line, not a dot that happens to drop by. A quick flick has only two points. */
const A_LINE = 20;
/** Pixels by which at most a finger in the ground is lifted onto it. */
const GRASS = 20;
/** Pixels above it at which no line slips under somebody's feet. */
const CLEAR = 3;
/** Share of the finger's way below which ink is a mere stub: the rest was drawn into something. */
const STUB = 0.15;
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
  private _finger: number | null = null;

  /** The stroke, in this node's space. */
  get points(): Vec2[] {
    return this._points;
  }
  /** It is finished, and whatever touches the surface now draws nothing. */
  get bEnd(): boolean {
    return this._bEnd;
  }

  /** No more than a dot: it holds nothing up. */
  get bCrumb(): boolean {
    return lengthOf(this._points) < A_LINE;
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
    const worn = mgrRole.getRolePart(RolePartType.pen);
    const pen = partOf(worn ?? mgrCfg.get_from_part_type_db(RolePartType.pen)?.defaultPartId);
    if (!pen || !this.spritePen) return;
    this.spritePen.loadSpriteFrameAndKeepSize(pen.resources);
    this.spritePen.node.color = { r: 255, g: 255, b: 255 };
  }

  onMsgRolePartChange(partId: number | null): void {
    if (partOf(partId)?.type === RolePartType.pen) this.refreshPen();
  }

  // --- the stroke

  /** The finger that began the stroke draws it; a palm beside it does nothing. */
  onTouchEvent(event: EventTouchEx): void {
    if (this._bEnd || (this._finger ?? event.id) !== event.id) return;
    const at = screenToWorld(this.node, event.getLocation());
    if (event.name === 'began') {
      this._finger = event.id;
      this.beginDraw(at);
    } else if (this._finger !== null) {
      // Who taps a thing means that, and leaves no dot on it.
      const bOnThing = () => somethingAnswers(event.getLocation()) || isSolid(at);
      if (this.bCrumb && event.isClick() && bOnThing()) this.clearPoint();
      this._follow(event, at);
    }
    // No dot was made there, so the finger meant the thing.
    if (this._points.length === 0) passTry(event);
  }

  private _follow(event: EventTouchEx, at: Vec2): void {
    const touchDownRect = Tools.calcNodeBoundingBoxToWorld(this.node);
    if (event.name === 'moved') this.moveDraw(nearestIn(touchDownRect, at));
    if (event.name === 'moved' && touchDownRect.contains(at)) return;
    this._finger = null;
    if (event.name === 'cancelled') return;
    const way = Tools.pDistance(event.getStartLocation(), event.getLocation());
    if (!event.isInClickRange() && lengthOf(this._points) < STUB * way) {
      this.clearPoint();
      showTipBelow('笔被挡住了，换个地方起笔');
    }
    this.endDraw(at);
  }

  /** @param at a world point, as for `moveDraw` */
  beginDraw(at: Vec2): void {
    const { width, height } = this.node;
    this.spritePen?.node.setContentSize(width + LINE_WIDTH, height + LINE_WIDTH);
    this.clearPoint();
    this.moveDraw(at);
    getHost().log('log', 'draw begin', at);
  }

  /**
   * A stroke never passes through a body: it goes on where the finger can be reached again. Nor does it begin in one,
   * where it would be stuck for good.
   */
  moveDraw(finger: Vec2): void {
    const last = this._points.at(-1);
    // A stroke may begin on any board, but climbs onto nothing that is in its way.
    const at = ontoTheGrass(finger, last ? isGround : isSolid);
    const point = this.node.convertToNodeSpaceAR(at);
    if (last && Tools.pDistance(last, point) < STEP) return;
    const bFree = last
      ? physics.rayCast(this.node.convertToWorldSpaceAR(last), at).every(letsPenPass)
      : !isSolid(at);
    if (bFree) this.addPoint(point);
  }

  /** A finger that never got out of the ground has drawn nothing and may try again. */
  endDraw(at: Vec2): void {
    if (this._points.length === 0) return;
    this._bEnd = true;
    Tools.unregisterTouchHandler(this.node);
    const collider = this.node.addComponent(MyPhysicsCollider, {
      lineWidth: LINE_WIDTH,
      points: this._points,
      density: DENSITY,
      friction: FRICTION,
    });
    collider.apply();
    const body = this.node.getComponent(RigidBody);
    if (body) body.enabledContactListener = true;
    getHost().log('log', 'draw end', at);
    this.sendMsg(GameMsgStrs[GameMsgIds.drawLineEnd]);
  }

  /** Thin as it is, a fast stroke would fall through another one. Watching for that is too dear for those that lie. */
  override update(): void {
    const body = this._bEnd ? this.node.getComponent(RigidBody) : null;
    if (body) body.bullet = isFast(body);
  }

  clearPoint(): void {
    this._points = [];
    this.mask?.graphics.clear();
  }

  /** Each piece is painted by itself, so that the thousandth costs no more than the first. */
  addPoint(point: Vec2): void {
    const last = this._points.at(-1);
    this._points.push(point);
    if (!this.mask) return;
    const { graphics } = this.mask;
    if (last) {
      graphics.moveTo(last.x, last.y);
      graphics.lineTo(point.x, point.y);
      graphics.stroke();
    } else {
      graphics.circle(point.x, point.y, LINE_WIDTH / 2);
      graphics.fill();
    }
  }
}

const letsPenPass = ({ node }: { node: Node }) => node.getComponent(LetPenPass) !== null;

const isSolid = (at: Vec2) =>
  physics.testPoint(at).some((collider) => !collider.sensor && !letsPenPass(collider));

const isGround = (at: Vec2) => physics.testPoint(at).some(({ node }) => node.getComponent(Soil));

/** Where a finger draws that is barely in the ground, or in whatever else counts as such, or just above it. */
function ontoTheGrass({ x, y }: Vec2, isIn: (at: Vec2) => boolean): Vec2 {
  for (let up = 0; up <= GRASS; up += 4) {
    if (!isIn({ x, y: y + up - CLEAR })) return { x, y: y + up };
  }
  return { x, y };
}

const nearestIn = (area: Rect, { x, y }: Vec2): Vec2 => ({
  x: Tools.clampf(x, area.x, area.x + area.width),
  y: Tools.clampf(y, area.y, area.y + area.height),
});
