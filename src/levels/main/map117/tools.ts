import {
  type Action,
  all,
  call,
  delay,
  later,
  type Node,
  on,
  rotateTo,
  seq,
  tweenTo,
} from '@/engine';
import type { GameHero } from '@/level/hero/GameHero';
import {
  type ActionPad,
  type CutScene,
  cutScene,
  facingOf,
  figureOf,
  hopTo,
  play,
  sound,
} from '@/level/kit';

/** Seconds of a tool's way to the hero, and back. */
const WAY = 0.3;
const MOWER_SOUND = 262;
/** Degrees in the hand: at rest a tool stands upright, and in a stroke it points ahead. */
const GRIP = { rest: 115, stroke: -55 };

/** Something to fight weeds with. It remembers where it lay, and does one thing at a time. */
export abstract class Tool {
  private readonly _home: { parent: Node; x: number; y: number; angle: number };
  private _doing: CutScene | null = null;

  constructor(
    readonly node: Node,
    protected readonly _hero: GameHero,
  ) {
    const { x, y, angle } = node;
    this._home = { parent: node.parent!, x, y, angle };
  }

  /** The steps in which it comes to the hero, and in which he lets go of it. */
  abstract take(): Action;
  protected abstract _letGo(): void;

  act(...steps: Action[]): void {
    this.stop();
    this._doing = cutScene(this._hero.node.parent!, ...steps);
  }

  stop(): void {
    if (this._doing?.isPlaying) this._doing.stop();
  }

  putBack(): void {
    this._letGo();
    const { parent, ...place } = this._home;
    this.act(hopTo(this.node, parent, { ...place, height: 0, bTurnsAlong: true }));
  }
}

/** The sickle or the hoe, each with its button. Its child "blade" is what hits. */
export class HandTool extends Tool {
  constructor(
    node: Node,
    hero: GameHero,
    private readonly _button: ActionPad,
    private readonly _movement: string,
  ) {
    super(node, hero);
  }

  get blade(): Node {
    return this.node.children[0];
  }

  take(): Action {
    const hand = figureOf(this._hero.node)!.getAttachedNode('chegngan2');
    return seq(
      hopTo(this.node, hand, { angle: GRIP.rest, height: 0, bTurnsAlong: true }),
      call(() => this._button.show()),
    );
  }

  swing(): void {
    this._hero.playAni([this._movement, 'idle']);
    this.act(
      on(this.node, rotateTo(0.35, GRIP.stroke)),
      delay(0.35),
      on(this.node, rotateTo(0.3, GRIP.rest)),
    );
  }

  protected _letGo(): void {
    this._button.hide();
  }
}

export class Mower extends Tool {
  private _bFollowRole = false;

  private get _place(): { x: number; y: number; scaleX: number } {
    const { node: hero } = this._hero;
    const side = facingOf(hero);
    return { x: hero.x + (side * (hero.width + this.node.width)) / 2, y: hero.y, scaleX: side };
  }

  take(): Action {
    return all(
      later(() => on(this.node, tweenTo(WAY, this._place))),
      seq(
        delay(WAY),
        sound(MOWER_SOUND),
        play(this.node, 'move'),
        call(() => this._push(true)),
      ),
    );
  }

  /** Each frame. */
  follow(): void {
    if (this._bFollowRole) Object.assign(this.node, this._place);
  }

  private _push(bPushed: boolean): void {
    this._bFollowRole = bPushed;
    this._hero.bLaden = bPushed;
    this._hero.setPose(bPushed ? { walk: 'binghu01' } : null);
  }

  protected _letGo(): void {
    this._push(false);
    figureOf(this.node)!.setAnimation('idle');
  }
}
