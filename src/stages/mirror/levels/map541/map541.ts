import {
  all,
  bounceOut,
  call,
  delay,
  fadeOut,
  jumpTo,
  type Node,
  on,
  put,
  RigidBody,
  scaleTo,
  tweenTo,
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
/** Pixels above the middle of the cone at which the safe's foot rests. */
const PERCH = 30;
/** Pixels of a swipe that sets the safe spinning. */
const SWIPE = 50;
/** Pixels beside the safe from which a swipe may begin. */
const RUN_UP = 50;
/** Pixels that the key flies, and the height at which it lands. */
const KEY = { ahead: 200, y: -85 };
/** Pixels from the middle of the safe at which the cone lands that has slipped off it, and how high it hops. */
const SLIP = { aside: 95, height: 70 };

/** 比铁还硬，比钢还强的是？ His head only gets as far as a safe. That has to be spun on the point of a traffic cone. */
export class map541 extends mapBase {
  nodeAbove = bind();
  nodeBaoXianXiang = bind(Drilling);
  nodeBox = bind(HeadButt);
  nodeKey = bind();
  luZhang = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const box = this.nodeBox.node;
    this.nodeBox.onBroken = () => this._freeSafe();
    onTap(box, () => this._withstand(box, '手指不够硬'));
    // Who pulls at the point pulls at the crate.
    registerTouchHandler(this.find('tip'), () => {});
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.map1]]: this._buttSafe,
    });
  }

  override jump(): void {
    super.jump();
    if (!this._role) return;
    const safe = this.nodeBaoXianXiang.node;
    this.nodeBox.tryButt(this.nodeRole);
    if (safe.active && overlaps(safe, this.nodeRole)) this._buttSafe();
  }

  private _buttSafe(): void {
    this._withstand(this.nodeBaoXianXiang.node, '这次头也不够硬了');
  }

  private _withstand(thing: Node, comment: string): void {
    wobble(thing, CLANG_SOUND);
    remark(this.nodeRole, comment);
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
    const body = safe.getComponent(RigidBody)!;
    const point = { x: 0, y: (cone.height + safe.height) / 2 + PERCH };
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
      // Where it is let go it stays, until there is something that it could fall on.
      miss: 'stay',
      onStart: () => void (body.type = 'static'),
      onMiss: () => void (cone.active && (body.type = 'dynamic')),
      onTap: () => this._withstand(safe, '手指更不行'),
    });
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
    dragAndDrop(cone, {
      bounds: { ...REACH, bottom: GROUND_Y },
      targets: [{ at: this.find('overSafe')!, again: true, onDrop: () => this._slipOff() }],
      miss: 'fall',
    });
  }

  /** Its point is at the other end. */
  private _slipOff(): void {
    const { luZhang: cone } = this;
    const safe = this.nodeBaoXianXiang.node;
    const lands = safe.x + (safe.x < 0 ? SLIP.aside : -SLIP.aside);
    this._withstand(safe, '尖头朝天，\n扎不着它……');
    cone.runAction(jumpTo(0.4, lands, GROUND_Y, SLIP.height));
  }

  private _perch(): void {
    const safe = this.nodeBaoXianXiang.node;
    this.luZhang.getComponent(Draggable)?.destroy();
    wobble(safe, CLANG_SOUND);
    safe.width += 2 * RUN_UP;
    registerTouchHandler(safe, this.onTouchBaoXianXiang, this);
  }

  onTouchBaoXianXiang(event: EventTouchEx): void {
    const { nodeBaoXianXiang: drilling } = this;
    const way = event.getLocationX() - event.getStartLocation().x;
    if (event.name === 'ended' || event.name === 'cancelled') {
      drilling.turn(0);
      this._withstand(drilling.node, '像个陀螺……');
    } else if (Math.abs(way) <= SWIPE) drilling.turn(way / SWIPE);
    else {
      unregisterTouchHandler(drilling.node);
      this._cutOpen(way > 0 ? 1 : -1);
    }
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
