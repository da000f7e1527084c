import {
  type Collider,
  call,
  delay,
  forever,
  jumpTo,
  type Node,
  on,
  Sprite,
  seq,
  sineInOut,
  sineOut,
  tweenFloat,
  until,
  type Vec2,
} from '@/engine';
import { bind, Tools } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, remark, say, setBodily, sound, TRIED } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { DOWN, EGG_RADIUS, holdStill, letGo, strokeCrosses, UfoLevel } from '@/stages/line/kit';

const THUD = 134;
/** Seconds after which the trap lies on the ground, unless it is above this; above the other, the egg gets through beneath. */
const FALL = 0.9;
const LIES = -150;
const CAUGHT = -60;
/** Degrees to either side, and seconds for each way. */
const SWING = { angle: 13, seconds: 0.8 };
/** How it leaps on who has touched it: pixels up, seconds, and from its middle to its foot and to the egg beside it. */
const LEAP = { height: 70, seconds: 0.28, foot: 50, aside: 108 };
/** Pixels between it and an egg that only a stroke keeps from it. */
const ARMS_LENGTH = 150;
/** Shares of its size that are left to an egg. */
const PANCAKE = { x: 1.6, y: 0.3 };
const UNDER_IT = { at: { x: 76, y: 0 }, toThe: 'right' } as const;

/** The egg would roll to the door by itself, but a trap drops in its way. A sling ties it to the island that it hangs on. */
export class map3044 extends UfoLevel {
  nodeBlock = bind();
  nodeGroud = bind();
  nodeString = bind();
  /** To the left and right of the island, just above it. */
  nodeSling1 = bind();
  nodeSling2 = bind();

  override advice = [
    '我自己会滚，就怕它下来',
    '它头上那座岛，倒是牢得很',
    '我自己会滚，拴住铁块就行！',
  ];
  override taunt = ['2d/game/ice/snowman', '哎呀，摊成蛋饼了', { below: true }] as const;
  override cheer = ['CC_nodeBlock', '放我下来！我要砸！', UNDER_IT] as const;
  private _sling: Node | null = null;
  private _bSwings = false;
  private _taps = 0;
  override drop = { velocity: DOWN };

  override init(): void {
    holdStill(this.nodeBlock);
    this.nodeBlock.on(TRIED, () => this._answer());
    this.greet(
      1.2,
      say(this.nodeBlock, '谁要滚过去？\n我想下来活动活动', { hold: 2.2, ...UNDER_IT }),
    );
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  private _answer(): void {
    const line = this._bGameStart
      ? '怎么，不服？'
      : ['别晃，绳子细着呢', '绳子不牢，岛牢！'][this._taps % 2];
    if (remark(this.nodeBlock, line, 1.6, UNDER_IT)) this._taps++;
  }

  override onFirstStroke(stroke: Node): void {
    this._sling = stroke;
    this.nodeString.active = false;
    letGo(this.nodeBlock);
    cutScene(
      this,
      delay(FALL),
      call(() => {
        if (this.nodeBlock.y > LIES) remark(this.nodeBlock, this._grumble, 1.6, UNDER_IT);
      }),
      until(() => this._bArmoured),
      say(this.nodeBlock, '哟，穿了盔甲？\n那也别想过！', { hold: 2.4, ...UNDER_IT }),
    );
  }

  private get _bHangs(): boolean {
    return this.nodeBlock.y > CAUGHT && strokeCrosses(this.nodeSling1, this.nodeSling2);
  }

  /** It still wants to strike, until it notices where it sits. */
  override applaud(): void {
    if (!this._bHangs) {
      super.applaud();
      return;
    }
    this._bSwings = true;
    const { nodeBlock: trap } = this;
    const swing = this._swing(trap, this._sling!);
    const { angle, seconds } = SWING;
    const sway = (from: number, to: number) => tweenFloat(seconds, from, to, swing).ease(sineInOut);
    cutScene(
      this,
      say(trap, '放我下来！', { hold: 0.5, ...UNDER_IT }),
      tweenFloat(seconds / 2, 0, angle, swing).ease(sineOut),
      call(() => (trap.getComponent(Sprite)!.path = '2d/map3044/swinging')),
      forever(seq(sway(angle, -angle), sway(-angle, angle))),
    );
  }

  override celebrateWin(): void {
    super.celebrateWin();
    if (this._bSwings) {
      this.speakOnCard(
        say(this.nodeBlock, '哇，秋千！再高点！', {
          hold: 2,
          at: { x: -94, y: -70 },
          toThe: 'left',
        }),
      );
    }
  }

  /** Turns them together about the island on which the sling hangs. */
  private _swing(...things: Node[]): (angle: number) => void {
    const [left, right] = [this.nodeSling1.worldPosition, this.nodeSling2.worldPosition];
    const pivot: Vec2 = { x: (left.x + right.x) / 2, y: left.y };
    const places = things.map((thing) => {
      const hub = thing.parent!.convertToNodeSpaceAR(pivot);
      return { thing, hub, x: thing.x - hub.x, y: thing.y - hub.y, angle: thing.angle };
    });
    for (const thing of things) setBodily(thing, false);
    return (turn) => {
      const [cos, sin] = [Math.cos((turn * Math.PI) / 180), Math.sin((turn * Math.PI) / 180)];
      for (const { thing, hub, x, y, angle } of places) {
        thing.setPosition(hub.x + x * cos - y * sin, hub.y + x * sin + y * cos);
        thing.angle = angle + turn;
      }
    };
  }

  override get winView(): WinView {
    return this._bSwings ? { at: this.nodeString, above: -145, width: 760 } : super.winView;
  }

  private get _grumble(): string {
    return this._bHangs ? '喂！谁把我套住了？' : '喂！谁摆的桌子？';
  }

  /** The egg has run into it. */
  override mourn(loss: TriggerPayload): void {
    super.mourn(loss);
    const { nodeBlock: trap } = this;
    if (loss.selfCollider?.node !== trap) return;
    if (trap.y > LIES) remark(trap, '嘿嘿，碰一下也算！', 1.6, UNDER_IT);
    else this._flatten(this.nodeRole);
  }

  /** It leaps on the egg and back again. */
  private _flatten(egg: Node): void {
    const { nodeBlock: trap } = this;
    const floor = egg.y - EGG_RADIUS;
    const side = egg.x < trap.x ? 1 : -1;
    const leapTo = (x: number, y: number) => on(trap, jumpTo(LEAP.seconds, x, y, LEAP.height));
    const squash = () => {
      egg.angle = 0;
      egg.setPosition(egg.x, floor + PANCAKE.y * EGG_RADIUS);
      Object.assign(egg, { scaleX: PANCAKE.x, scaleY: PANCAKE.y });
    };
    for (const thing of [trap, egg]) setBodily(thing, false);
    trap.angle = 0;
    cutScene(
      this,
      leapTo(egg.x, floor + LEAP.foot),
      call(squash),
      sound(THUD),
      leapTo(egg.x + side * LEAP.aside, floor + LEAP.foot),
      call(() => remark(trap, '蛋饼一份，好了！', 1.6, UNDER_IT)),
    );
  }

  /** The trap has hit something. */
  onMsgGameMap1(payload?: { otherCollider?: Collider }): void {
    if (payload?.otherCollider?.node === this.nodeGroud) mgrSound.play(THUD);
  }

  /** A stroke all around the egg keeps the trap from it. A mere wall is on one side only, and a sling lets it pass. */
  private get _bArmoured(): boolean {
    const { nodeBlock: trap, nodeRole: egg, nodeFeiDieSpine: ufo } = this;
    const bMet = trap.y < LIES && Tools.pDistance(trap, egg) < ARMS_LENGTH;
    if (this.isDown || !bMet) return false;
    return strokeCrosses(egg, trap) && strokeCrosses(egg, ufo);
  }
}
