/*
 * Watches the hero's front edge from frame to frame and reacts when it crosses one of two lines
 * from the left: the first brings a remark on his costume, the second, at the keeper's near edge,
 * the verdict. The door gets him past; the little monster has him thrown out, and anything else,
 * or nothing, has him kicked down. Both of these set `_bEnd`, which stops the judging for good.
 */
import { type Action, Component, delay, meanwhile, moveBy, type Node, on } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { figureOf, fling, knockDown, play, wornBy } from '@/level/kit/actors';
import { lockHero } from '@/level/kit/controls';
import { cutScene, lose } from '@/level/kit/cutscene';
import { say } from '@/level/kit/speech';
import type { Wardrobe } from '@/level/kit/things/Wardrobe';

/** Pixels before his post at which the keeper tells what he makes of the hero. */
const HAILS = 140;
/**
 * For the kick only; being thrown out doesn't use it.
 */
const KICK_SOUND = 173;
/**
 * Shared by all that the keeper says, so that his bubbles keep one place.
 */
const OFF_THE_BOOTH = { at: { x: -55, y: 130 }, toThe: 'left' } as const;
/** What the hero's own face and feet stand in for while he wears the little monster. */
const OWN_PARTS = { yan: 'eyes', zui: 'mouth', tui1: 'leg', tui2: 'leg', shadow: 'shadow' };

/** Judges the hero by what he wears, each time he comes past. */
export class Doorkeeping extends Component {
  figure: Node = null!;
  wardrobe: Wardrobe = null!;
  door: Node = null!;
  box: Node = null!;
  son: Node = null!;

  /**
   * The hero's front edge in the last frame. It begins far to the left, so a hero who starts
   * beyond a line counts as crossing it in the first frame.
   */
  private _lastRoleX = -1000;
  private _bEnd = false;

  private get _hero(): Node {
    return levelOf(this.node).nodeRole;
  }

  override start(): void {
    // Asked anew at each call, so the answer turns to false with the verdict.
    this.wardrobe.when = () => !this._bEnd;
    // Any other item gives the little monster its own parts back.
    this.wardrobe.onWorn = (item) => this._fitSon(item === this.son);
    this._play(delay(1), say(this.node, '我只认门，不认人！', { ...OFF_THE_BOOTH, stays: true }));
  }

  private _fitSon(bWorn: boolean): void {
    for (const [slot, part] of Object.entries(OWN_PARTS)) {
      figureOf(this.son)!.setAttachment(slot, bWorn ? null : part);
    }
  }

  override update(): void {
    if (!this._bEnd) this.checkEnd();
  }

  checkEnd(): void {
    const { _hero: hero, node: keeper } = this;
    // Compared with the hero's x as it is, so both nodes need the same coordinate space.
    const post = keeper.x - keeper.width / 2;
    const [before, front] = [this._lastRoleX, hero.x + hero.width / 2];
    // With the line at 90, a step from 88 to 93 passes and the next, from 93, doesn't. Going back
    // lowers `before`, so he can pass again.
    const passes = (x: number) => before <= x && front > x;
    const worn = wornBy(hero);
    this._lastRoleX = front;
    if (passes(post - HAILS))
      this._play(say(keeper, this._greeting(worn), { ...OFF_THE_BOOTH, open: 0.15 }));
    // The door leaves `_bEnd` unset, so he is judged again if he returns.
    if (!passes(post) || worn === this.door) return;
    // Set before the scene starts, or `update` could begin a second one.
    this._bEnd = true;
    if (worn === this.son) this._throwOut();
    else this._play(play(keeper, 'timen'), knockDown(hero, { sound: KICK_SOUND }), lose());
  }

  private _greeting(worn: Node | null): string {
    if (worn === this.door) return '是门啊，请进';
    if (worn === this.son) return '宝宝？你胖了？';
    if (worn === this.box) return '拒收快递！';
    // The bush has no field of its own: whatever is worn and not matched above gets its line.
    return worn ? '草还会走路？' : '站住！';
  }

  /**
   * The shout runs alongside, so the fling doesn't wait for it. The keeper's figure then goes up
   * and down in 1.1 seconds before the level is lost.
   */
  private _throwOut(): void {
    this._play(
      lockHero(),
      play(this.node, 'angry'),
      meanwhile(say(this.node, '放下我儿子！', { ...OFF_THE_BOOTH, open: 0.1 })),
      fling(this._hero),
      on(this.figure, moveBy(0.3, 0, 100), delay(0.5), moveBy(0.3, 0, -100)),
      lose(),
    );
  }

  private _play(...steps: Action[]): void {
    cutScene(levelOf(this.node), ...steps);
  }
}
