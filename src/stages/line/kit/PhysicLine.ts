import {
  app,
  type Mask,
  type Node,
  physics,
  type RayHit,
  type Rect,
  RigidBody,
  type Sprite,
  screenToWorld,
  TOUCH_MISSED,
  type Vec2,
  worldToScreen,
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
import { showTipBelow } from '@/level/showLevelTip';
import { passTry, somethingAnswers } from '@/level/touch/AnswersTry';
import { mgrRole } from '@/player/outfit/mgrRole';
import { partOf } from '@/player/outfit/parts';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { isFast } from './BulletWhenFast';
import { MyPhysicsCollider } from './MyPhysicsCollider';
import { lengthOf } from './points';
import { Snag } from './Snag';

const LINE_WIDTH = 10;
/** Least pixels between two points. */
const STEP = 10;
/** Pixels of the finger's way that a stroke must lack at its beginning or later for the player to be told why. */
const CUT_SHORT = { before: 60, after: 100 };
/** Share of what it has drawn by which a pen that is stuck may fall behind: more than that nobody meant to leave out. */
const TORSO = 0.5;
/**
 * Pixels that the finger may go into a body while the pen glides along its surface: many a line is drawn a little into
 * the ground. Farther in, the pen is stuck, and it is shown at what.
 */
const HELD_UP = 36;
/** Pixels from the edge of a body to where it is surely seen. */
const SKIN = 8;
/**
 * And to the middle of a line. One that ends there fits in like a post. One that is drawn along has less room: a ramp
 * that grazes a corner would else get a bump there on which things stop. It is lifted as a whole when it gets its body.
 */
const GAP = { end: LINE_WIDTH / 2, along: 1 };
/** Pixels by which the pen steps aside to get round a corner, to the left or the right. */
const ASIDE = [10, -10, 16, -16, 22, -22];
/** Share of its distance from the finger that is left to a pen that only slips along a surface. */
const SLIPPING = 0.9;
/** Pixels from which ink is a line, not a dot that happens to drop by. A quick flick has only two points. */
const A_LINE = 20;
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

  /** It draws nothing until it wakes. */
  bResting = false;

  /** World points of the last stroke that came too early. */
  private _early: Vec2[] = [];
  /** World points of a finger that came too early, until it draws or is lifted. */
  private _way: Vec2[] = [];
  private _points: Vec2[] = [];
  private _bEnd = false;
  private _endedAt = 0;
  private _finger: number | null = null;
  /** Where the finger is, in this node's space. */
  private _tip: Vec2 = { x: 0, y: 0 };
  /** Pixels that the finger has gone since the pen last followed it. */
  private _missing = 0;
  /** Pixels that it had gone before there was room for the first point. */
  private _skipped = 0;
  /** Once free again, the pen has taken a long short cut to the finger, as across a ring that is drawn round somebody. */
  private _bLeapt = false;
  /** What shows where the pen is stuck. */
  private _snag: Snag | null = null;

  /** The stroke, in this node's space. */
  get points(): Vec2[] {
    return this._points;
  }
  /** It is finished, and whatever touches the surface now draws nothing. */
  get bEnd(): boolean {
    return this._bEnd;
  }

  /** Seconds since it was finished. */
  get age(): number {
    return app.time - this._endedAt;
  }

  get bDrawing(): boolean {
    return !this._bEnd && this._finger !== null && !this.bResting;
  }

  /** No more than a dot: it neither holds anything up nor is worth waiting for. */
  get bCrumb(): boolean {
    return lengthOf(this._points) < A_LINE;
  }

  /** A body kept the pen from following the finger, and much of what was meant is missing. */
  get bCutShort(): boolean {
    return this._bLeapt || this._skipped > CUT_SHORT.before || this._missing > CUT_SHORT.after;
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
    if (this.bResting || this._way.length > 0) {
      this._holdBack(event);
      return;
    }
    const at = screenToWorld(this.node, event.getLocation());
    if (event.name === 'began') {
      this._finger = event.id;
      this.beginDraw(at);
    } else if (this._finger !== null) {
      // Who taps a thing means that, and leaves no dot on it.
      if (this.bCrumb && event.isClick() && somethingAnswers(event.getLocation()))
        this.clearPoint();
      this._follow(event.name, at);
    }
    // No dot was made there, so the finger meant the thing.
    if (this._points.length === 0) passTry(event);
  }

  /** Things answer meanwhile, as if there were no surface. A tap is no stroke, nor does it take the place of one. */
  private _holdBack(event: EventTouchEx): void {
    const { name, id } = event;
    if (name === 'began') {
      this._finger = id;
      this._way = [];
      app.events.emit(TOUCH_MISSED, event.getLocation());
    }
    if (this._finger === null) return;
    const at = screenToWorld(this.node, event.getLocation());
    this._way.push(at);
    if (lengthOf(this._way) >= A_LINE) this._early = this._way;
    const bGoesOn = name === 'moved' && Tools.calcNodeBoundingBoxToWorld(this.node).contains(at);
    if (name !== 'began' && !bGoesOn) {
      if (name === 'cancelled' && this._early === this._way) this._early = [];
      this._finger = null;
      this._way = [];
    }
    if (!this.bResting) this._catchUp();
  }

  /** From now on it draws. */
  wake(): void {
    this.bResting = false;
    this._catchUp();
  }

  /** A stroke that came too early appears, and goes on if its finger is still down. */
  private _catchUp(): void {
    const early = this._early;
    if (early.length === 0) return;
    if (early !== this._way) this._finger = null;
    this._early = [];
    this._way = [];
    const area = Tools.calcNodeBoundingBoxToWorld(this.node);
    this.beginDraw(early[0]);
    for (const at of early) this.moveDraw(nearestIn(area, at));
    if (this._finger === null) this.endDraw();
  }

  private _follow(touch: EventTouchEx['name'], at: Vec2): void {
    const touchDownRect = Tools.calcNodeBoundingBoxToWorld(this.node);
    if (touch === 'moved') this.moveDraw(nearestIn(touchDownRect, at));
    if (touch === 'moved' && touchDownRect.contains(at)) return;
    this._finger = null;
    this._hideSnag(true);
    if (touch !== 'cancelled') this.endDraw();
  }

  /** @param at a world point, as for `moveDraw` */
  beginDraw(at: Vec2): void {
    const { width, height } = this.node;
    this.spritePen?.node.setContentSize(width + LINE_WIDTH, height + LINE_WIDTH);
    this.clearPoint();
    this._missing = 0;
    this._skipped = 0;
    this._bLeapt = false;
    this._tip = this.node.convertToNodeSpaceAR(at);
    this.moveDraw(at);
  }

  /**
   * A stroke never passes through a body: it goes on where the finger can be reached again. Nor does it begin in one,
   * where it would be stuck for good.
   */
  moveDraw(at: Vec2): void {
    const last = this._points.at(-1);
    const point = this.node.convertToNodeSpaceAR(at);
    const before = this.node.convertToWorldSpaceAR(this._tip);
    const gone = Tools.pDistance(this._tip, point);
    // A finger that rests shakes a little: that is no way.
    if (gone >= STEP) {
      this._missing += gone;
      this._tip = point;
    }
    if (last && Tools.pDistance(last, point) < STEP) return;
    if (!last) {
      if (!physics.testPoint(at).every((collider) => collider.sensor)) {
        if (this._missing > HELD_UP) this._showSnag(at, at);
        return;
      }
      this._skipped = this._missing;
      this.addPoint(point);
      return;
    }
    const bHeldUp = !!this._snag;
    if (isFree(this.node.convertToWorldSpaceAR(last), at)) this.addPoint(point);
    else this._glide(before, at);
    if (bHeldUp && Tools.pDistance(last, this._points.at(-1)!) > CUT_SHORT.after) {
      this._bLeapt = true;
    }
  }

  /** Step by step, so that the pen of a quick finger takes the same way round a corner as that of a slow one. */
  private _glide(from: Vec2, to: Vec2): void {
    const steps = Math.ceil(Tools.pDistance(from, to) / STEP);
    for (let step = 1; step <= steps; step++) {
      const done = step / steps;
      const at = { x: from.x + done * (to.x - from.x), y: from.y + done * (to.y - from.y) };
      const pen = this.node.convertToWorldSpaceAR(this._points.at(-1)!);
      const way = wayTo(at, pen);
      const end = way.at(-1);
      if (!end || Tools.pDistance(pen, end) < STEP) continue;
      for (const next of way) this.addPoint(this.node.convertToNodeSpaceAR(next));
    }
    const pen = this.node.convertToWorldSpaceAR(this._points.at(-1)!);
    const obstacle = obstacleBetween(pen, to);
    if (obstacle && Tools.pDistance(pen, to) > HELD_UP) {
      this._showSnag(obstacle.point, within(obstacle));
    }
  }

  /** What is in the way answers as if it had been tapped. */
  private _showSnag(at: Vec2, inObstacle: Vec2): void {
    if (this._snag) return;
    this._snag = Snag.show(this.node.parent!, at);
    app.events.emit(TOUCH_MISSED, worldToScreen(this.node, inObstacle));
  }

  private _hideSnag(bRead?: boolean): void {
    this._snag?.leave(bRead);
    this._snag = null;
  }

  /**
   * A finger that never got out of the ground, or whose pen was stuck for much of its way, has drawn nothing and may
   * try again.
   */
  endDraw(): void {
    if (this.bCutShort) {
      showTipBelow('线被挡住了，要绕开画哦');
      const drawn = lengthOf(this._points);
      if (this._missing > TORSO * drawn || this._skipped > drawn) this.clearPoint();
    }
    if (this._points.length === 0) return;
    this._bEnd = true;
    this._endedAt = app.time;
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
    this._missing = 0;
    this._hideSnag();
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

/** The first body on the way. */
const obstacleBetween = (from: Vec2, to: Vec2) =>
  physics
    .rayCast(from, to)
    .filter((hit) => !letsPenPass(hit))
    .reduce<RayHit | null>(
      (first, hit) => (first && first.fraction < hit.fraction ? first : hit),
      null,
    );

const within = ({ point, normal }: RayHit): Vec2 => ({
  x: point.x - SKIN * normal.x,
  y: point.y - SKIN * normal.y,
});

const isFree = (from: Vec2, to: Vec2) => !obstacleBetween(from, to);

/** The finger's place, or the nearest one on the surface of what it has gone into; none if that can't be reached. */
function alongBodies(from: Vec2, finger: Vec2): Vec2 | undefined {
  let at = finger;
  // In a corner there are two surfaces.
  for (let surfaces = 0; surfaces <= 2; surfaces++) {
    const obstacle = obstacleBetween(from, at);
    if (!obstacle) return at;
    at = onSurface(obstacle, at, from);
    if (Tools.pDistance(at, finger) > HELD_UP) return;
  }
}

/**
 * It may lead round a corner. That comes first where the surface hardly brings the pen nearer to the finger: it would
 * slip back down the near side of a sharp rock.
 */
function wayTo(finger: Vec2, pen: Vec2): Vec2[] {
  const far = Tools.pDistance(pen, finger);
  const getsOn = (to: Vec2) => Tools.pDistance(to, finger) <= SLIPPING * far;
  const direct = alongBodies(pen, finger);
  if (direct && getsOn(direct)) return [direct];
  const [x, y] = [(pen.y - finger.y) / far, (finger.x - pen.x) / far];
  const ways = direct ? [[direct]] : [];
  for (const by of ASIDE) {
    const corner = alongBodies(pen, { x: pen.x + by * x, y: pen.y + by * y });
    const beyond = corner && alongBodies(corner, finger);
    if (!beyond || !getsOn(beyond)) continue;
    if (beyond === finger) return [corner, beyond];
    ways.push([corner, beyond]);
  }
  return ways[0] ?? [];
}

function onSurface({ point, normal }: RayHit, { x, y }: Vec2, pen: Vec2): Vec2 {
  const heightOf = (at: Vec2) => (at.x - point.x) * normal.x + (at.y - point.y) * normal.y;
  const along = Math.abs((x - pen.x) * normal.y - (y - pen.y) * normal.x);
  const out = (heightOf(pen) > along ? GAP.end : GAP.along) - heightOf({ x, y });
  return { x: x + out * normal.x, y: y + out * normal.y };
}

const letsPenPass = ({ node }: { node: Node }) => node.getComponent(LetPenPass) !== null;

const nearestIn = (area: Rect, { x, y }: Vec2): Vec2 => ({
  x: Tools.clampf(x, area.x, area.x + area.width),
  y: Tools.clampf(y, area.y, area.y + area.height),
});
