import {
  all,
  backOut,
  bounceOut,
  call,
  delay,
  fadeOut,
  jumpTo,
  later,
  type Node,
  on,
  put,
  quadIn,
  scaleTo,
  tweenTo,
  until,
} from '@/engine';
import {
  bind,
  type EventTouchEx,
  registerTouchHandler,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  Draggable,
  dragAndDrop,
  GROUND_Y,
  HeadButt,
  hush,
  onTap,
  overlaps,
  remark,
  say,
  setBodily,
  sound,
  vanish,
  wobble,
} from '@/level/kit';
import { Drilling } from './Safe';

const CLANG_SOUND = 130;
/** What is carried stays between these. */
const REACH = { left: -450, right: 450, top: 200 };
/** Pixels that a thing which falls on his head gets into it. */
const BUMP = 10;
/** Pixels of a swipe that sets the safe spinning. */
const SWIPE = 50;
/** Pixels that tell who wants to spin it from who taps it. */
const RUB = 8;
/** Pixels beside the safe from which a swipe may begin. */
const RUN_UP = 50;
/** Pixels that the key flies, and the height at which it lands. */
const KEY = { ahead: 200, y: -85 };
/** Pixels from the middle of the safe at which the cone lands that has slipped off it, and how high it hops. */
const SLIP = { aside: 95, height: 70, seconds: 0.4 };
/** How the cone comes to the winner: pixels before him, and seconds. */
const CLAIM = { from: 260, beside: 105, height: 60, seconds: 0.5 };
/** Seconds in which the cone comes down on the safe. */
const DROP = 0.25;
const SAYS = {
  onSafe: ['尖头朝天，\n扎不着它……', '谁在上谁在下，\n换换？'],
  onBox: '它挂着直晃，\n戳不准……先弄下来',
  hits: {
    safe: '哎哟！头上起了包，\n它连条缝都没有',
    crate: '哎哟！\n还是我的头硬',
    cone: '哎哟！\n这帽子底下不尖',
  },
  onTip: '一只脚站住了！\n像个陀螺……',
  poked: '陀螺嘛，\n光戳可不转',
  stops: ['才转半圈\n就停了……', '一口气甩远点，\n别来回蹭！'],
};

/** 比铁还硬，比钢还强的是？ His head only gets as far as a safe. That has to be spun on the point of a traffic cone. */
export class map541 extends mapBase {
  nodeAbove = bind();
  nodeBaoXianXiang = bind(Drilling);
  nodeBox = bind(HeadButt);
  nodeKey = bind();
  luZhang = bind();

  private _slips = { onSafe: 0, stops: 0 };
  /** Pixels that the finger has been away from where it came down. */
  private _farthest = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const box = this.nodeBox.node;
    this.nodeBox.onBroken = () => this._freeSafe();
    onTap(box, () => this._withstand(box, '手指不够硬'));
    onTap(this.find('box')!, () => remark(this.nodeRole, '尖角都戳出来了！\n木头的，可不经摔', 2));
    registerTouchHandler(this.find('box')!, ({ name }) => {
      if (name === 'ended') this._fallOnHim(this.find('box')!, SAYS.hits.crate);
    });
    // Who pulls at the point pulls at the crate.
    registerTouchHandler(this.find('tip'), () => {});
    this.registerListeners({ [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall });
  }

  override jump(): void {
    super.jump();
    if (!this._role) return;
    const safe = this.nodeBaoXianXiang.node;
    this.nodeBox.tryButt(this.nodeRole);
    if (safe.active && overlaps(safe, this.nodeRole)) this._withstand(safe, '这回头也不够硬了');
  }

  /** The answer to the riddle puts itself up beside the winner. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { luZhang: cone, nodeRole: hero } = this;
    const { beside, from, height, seconds } = CLAIM;
    const board = this.find('answer')!;
    cutScene(
      this,
      delay(0.6),
      on(cone, put({ x: hero.x - from, y: GROUND_Y, opacity: 255 })),
      appear(cone),
      on(cone, jumpTo(seconds, hero.x - beside, GROUND_Y, height)),
      sound(CLANG_SOUND),
      appear(board),
      on(board, put({ scale: 0 }), scaleTo(0.4, 1).ease(backOut)),
    );
  }

  /** Gives whether he has said it. */
  private _withstand(thing: Node, comment: string): boolean {
    wobble(thing, CLANG_SOUND);
    return remark(this.nodeRole, comment);
  }

  private _freeSafe(): void {
    const safe = this.nodeBaoXianXiang.node;
    this.nodeBox.springOut(safe);
    cutScene(
      this,
      delay(0.3),
      sound(CLANG_SOUND),
      call(() => this._letCarry()),
      say(this.nodeRole, '里面还有一层？！'),
    );
  }

  private _letCarry(): void {
    const { luZhang: cone } = this;
    const safe = this.nodeBaoXianXiang.node;
    const point = { x: 0, y: cone.height + safe.height / 2 - 10 };
    setBodily(safe, true);
    dragAndDrop(safe, {
      threshold: 10,
      bounds: { ...REACH, bottom: GROUND_Y + safe.height / 2 },
      targets: [
        {
          at: this.nodeAbove,
          when: () => cone.y <= GROUND_Y + 1,
          snap: point,
          onDrop: () => this._perch(),
        },
      ],
      miss: 'fall',
      onTap: () => this._withstand(safe, '得找个尖的钻开它'),
      onMiss: () => this._fallOnHim(safe, SAYS.hits.safe),
    });
  }

  /** Let go above him, a thing lands on his head. */
  private _fallOnHim(thing: Node, ouch: string): void {
    const hero = this.nodeRole;
    const isAbove = (by: number) =>
      thing.y - thing.anchorY * thing.height >= hero.y + hero.height + by;
    if (!isAbove(0)) return;
    cutScene(
      this,
      until(() => !isAbove(-BUMP)),
      call(() => {
        if (!overlaps(thing, hero)) return;
        wobble(hero, CLANG_SOUND);
        remark(hero, ouch);
      }),
    );
  }

  onMsgGameBoxFall({ boxRef: { node: crate } }: { boxRef: GameBoxFall }): void {
    const cone = this.luZhang;
    cone.setPosition(Tools.clampf(crate.x, REACH.left, REACH.right), GROUND_Y + 50);
    cutScene(
      this,
      appear(cone),
      on(cone, tweenTo(0.4, { y: GROUND_Y }).ease(bounceOut)),
      call(() => this._letCarryCone()),
      say(this.nodeRole, '好尖的路障！'),
    );
  }

  private _letCarryCone(): void {
    const { luZhang: cone } = this;
    const box = this.nodeBox.node;
    const drag = dragAndDrop(cone, {
      bounds: { ...REACH, bottom: GROUND_Y },
      targets: [{ at: this.find('overSafe')!, again: true, onDrop: () => this._slipOff(drag) }],
      miss: 'fall',
      onMiss: () => {
        if (box.active && overlaps(cone, box)) this._withstand(box, SAYS.onBox);
        else this._fallOnHim(cone, SAYS.hits.cone);
      },
    });
  }

  /** Its point is at the other end. */
  private _slipOff(drag: Draggable): void {
    const { luZhang: cone } = this;
    const safe = this.nodeBaoXianXiang.node;
    const side = cone.x < safe.x ? -1 : 1;
    const lands = safe.x + side * SLIP.aside;
    const isWithin = lands > REACH.left && lands < REACH.right;
    const lid = safe.y + safe.height / 2;
    drag.enabled = false;
    cutScene(
      this,
      later(() => cone.y > lid && on(cone, tweenTo(DROP, { y: lid }).ease(quadIn))),
      call(() => this._withstandSlip('onSafe')),
      on(
        cone,
        jumpTo(SLIP.seconds, isWithin ? lands : safe.x - side * SLIP.aside, GROUND_Y, SLIP.height),
      ),
      call(() => void (drag.enabled = true)),
    );
  }

  /** The sharper line is for who has heard the first. */
  private _withstandSlip(slip: keyof typeof this._slips): void {
    const line = SAYS[slip][Math.min(this._slips[slip], 1)];
    if (this._withstand(this.nodeBaoXianXiang.node, line)) this._slips[slip]++;
  }

  private _perch(): void {
    const safe = this.nodeBaoXianXiang.node;
    this.luZhang.getComponent(Draggable)?.destroy();
    wobble(safe, CLANG_SOUND);
    cutScene(this, say(this.nodeRole, SAYS.onTip, { hold: 1.6, passing: true }));
    safe.width += 2 * RUN_UP;
    registerTouchHandler(safe, this.onTouchBaoXianXiang, this);
  }

  onTouchBaoXianXiang(event: EventTouchEx): void {
    const way = event.getLocationX() - event.getStartLocation().x;
    if (event.name === 'began') this._farthest = 0;
    this._farthest = Math.max(this._farthest, Math.abs(way));
    if (event.name === 'ended' || event.name === 'cancelled') this._stopShort();
    else if (event.name === 'moved' && Math.abs(way) > SWIPE) {
      unregisterTouchHandler(this.nodeBaoXianXiang.node);
      this._cutOpen(way > 0 ? 1 : -1);
    } else this.nodeBaoXianXiang.turn(way / SWIPE);
  }

  /** Tapped, or only rubbed a little. */
  private _stopShort(): void {
    const { nodeBaoXianXiang: drilling } = this;
    drilling.turn(0);
    if (this._farthest < RUB) this._withstand(drilling.node, SAYS.poked);
    else this._withstandSlip('stops');
  }

  private _cutOpen(way: 1 | -1): void {
    const { nodeKey: key, nodeBaoXianXiang: drilling } = this;
    const { x, y } = drilling.node;
    const lands = x + KEY.ahead > REACH.right ? x - KEY.ahead : x + KEY.ahead;
    cutScene(
      this,
      hush(this.nodeRole),
      drilling.drill(way),
      call(() => key.setPosition(x, y)),
      appear(key),
      on(key, put({ scale: 0.5 }), all(jumpTo(0.4, lands, KEY.y, 100), scaleTo(0.2, 1))),
      on(drilling.node, fadeOut(0.5)),
      vanish(drilling.node),
      say(this.nodeRole, '是路障！'),
    );
  }
}
