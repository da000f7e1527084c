import { backOut, delay, fadeOut, type Node, quadOut, scaleTo, seq, type Vec2 } from '@/engine';
import { ComponentBase } from '@/framework';
import { GameDoorActor } from '@/level/components/GameDoorActor';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { HARMS, type Harm, Harmful } from '@/level/harms';
import { GameHero } from '@/level/hero/GameHero';
import { goUnder } from '@/level/hero/goUnder';
import { figureOf } from './actor';

/** Seconds: he steps into the doorway, and is lost in the dark behind it. */
const GOING_IN = { step: 0.2, seen: 0.3, fade: 0.25 };
/** px/s at which he dashes to a door that has opened to him from afar. */
const DASH = 2000;
/** Seconds: the card has opened, and he grows out of the doorway. */
const COMING_OUT = { after: 0.25, grow: 0.3 };
/** Pixels within which an exit that he hasn't touched is the one that has let him win. */
const AT_THE_DOOR = 110;

/** Lets the hero show how the level ends: he goes into the door and comes back to dance, or suffers what has befallen him. */
export class HeroFate extends ComponentBase {
  private _bSealed = false;
  /** The exit that he has gone into, the place from which, and seconds since. */
  private _door: Node | null = null;
  private _from: Vec2 = { x: 0, y: 0 };
  private _inside = 0;
  /** Seconds that the way there takes. */
  private _way = 0;

  /** It has ended for him, though the level may not know yet. */
  get bSealed(): boolean {
    return this._bSealed;
  }

  override onLoad(): void {
    super.onLoad();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.end]]: this._onWon,
      [GameMsgStrs[GameMsgIds.dead]]: this._onLost,
      MSG_WIN_CELEBRATED: this._comeOut,
    });
  }

  private get _hero(): GameHero {
    return this.node.getComponent(GameHero)!;
  }

  /** The first end counts. */
  private _seal(): boolean {
    if (this._bSealed) return false;
    this._bSealed = true;
    this._hero.bHelpless = true;
    return true;
  }

  private _onWon(payload?: TriggerPayload): void {
    if (!this._seal()) return;
    const door = this._exitAtHand(payload?.selfCollider?.node);
    if (door) this._goInto(door);
    else if (!this._hero.bHeld && !this._hero.bStageLine) this._hero.holdPose('dance');
  }

  private _exitAtHand(touched: Node | undefined): Node | undefined {
    if (touched && exitsIn(touched).length > 0) return touched;
    const here = this.node.worldPosition;
    return exitsIn(this.node.parent!).find(({ activeInScene, worldPosition: { x, y } }) => {
      return activeInScene && Math.hypot(x - here.x, y - here.y) < AT_THE_DOOR;
    });
  }

  private _goInto(door: Node): void {
    const { node, _hero: hero } = this;
    const { step, seen, fade } = GOING_IN;
    const from = node.worldPosition;
    this._door = door;
    this._from = from;
    this._way = Math.max(step, Math.abs(door.worldPosition.x - from.x) / DASH);
    hero._body.enabled = false;
    hero.holdPose('goingIn', false);
    // The scene of the line stages lets him fade by itself.
    if (!hero.bStageLine) node.runAction(seq(delay(seen), fadeOut(fade)));
  }

  override update(dt: number): void {
    if (this._door?.isValid) this._stayWith(this._door, dt);
  }

  /** The door may be flying or falling: he goes with it. */
  private _stayWith(door: Node, dt: number): void {
    const { node, _from: from } = this;
    this._inside += dt;
    const way = quadOut(Math.min(1, this._inside / this._way));
    const { x, y } = door.worldPosition;
    const above = node.anchorY * node.height;
    node.angle = door.angle;
    node.worldPosition = {
      x: from.x + (x - from.x) * way,
      y: from.y + (y + above - from.y) * way,
    };
  }

  /** Back in the doorway he dances for the player, unless the door has gone with him. */
  private _comeOut(): void {
    if (!this._door?.isValid || !this._door.activeInScene) return;
    const figure = figureOf(this.node)!.node;
    const grow = scaleTo(COMING_OUT.grow, figure.scaleX, figure.scaleY).ease(backOut);
    this._hero.holdPose('dance');
    figure.scale = 0;
    figure.runAction(seq(delay(COMING_OUT.after), grow));
    this.node.opacity = 255;
  }

  /** Shows what has befallen him at once, where the level is lost only when that has been seen. */
  suffer(harm: Harm): void {
    if (this._seal()) this._show(harm);
  }

  /** A pose that the level has given him tells more than a guess. */
  private _onLost(payload?: TriggerPayload): void {
    if (!this._seal() || (this._hero.bHeld && !payload?.harm)) return;
    this._show(payload?.harm ?? this._guessHarm(payload?.selfCollider?.node));
  }

  private _show(harm: Harm): void {
    const hero = this._hero;
    hero.holdPose(HARMS[harm]);
    if (harm === 'fall' || harm === 'dismay') return;
    if (harm === 'drown') {
      goUnder(this.node);
      return;
    }
    // He stays where it happened, to be seen.
    hero.weight = 0;
    hero.setSpeed({ x: 0, y: 0 });
  }

  private _guessHarm(touched: Node | undefined): Harm {
    if (touched) return touched.getComponent(Harmful)?.harm ?? 'sting';
    return this._hero.bFalling ? 'fall' : 'dismay';
  }
}

const exitsIn = (node: Node): Node[] =>
  [
    ...node.getComponentsInChildren(GameDoorEnd),
    ...node.getComponentsInChildren(GameDoorActor),
  ].map((exit) => exit.node);
