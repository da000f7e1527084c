import { type Action, Component, delay, meanwhile, moveBy, type Node, on } from '@/engine';
import { Tools } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { figureOf, fling, knockDown, play, wear, wornBy } from '../actors';
import { lockHero } from '../controls';
import { cutScene, lose } from '../cutscene';
import { say } from '../speech';
import { COSTUME_FIT } from '../things/Costume';
import { onTap } from '../touch';

/** Pixels from the middle within which what he takes off comes to lie. */
const IN_REACH = 460;
/** Pixels before his post at which the keeper tells what he makes of the hero. */
const HAILS = 140;
const KICK_SOUND = 173;
/** What the hero's own face and feet stand in for while he wears the little monster. */
const OWN_PARTS = { yan: 'eyes', zui: 'mouth', tui1: 'leg', tui2: 'leg', shadow: 'shadow' };

/** Dresses the hero in what is tapped, and judges him each time he comes past. */
export class Doorkeeping extends Component {
  figure: Node = null!;
  /** Parent of all that isn't worn. */
  costumes: Node = null!;
  door: Node = null!;
  box: Node = null!;
  son: Node = null!;

  private _lastRoleX = -1000;
  private _bEnd = false;

  private get _hero(): Node {
    return levelOf(this.node).nodeRole;
  }

  override start(): void {
    for (const item of this.costumes.children) onTap(item, () => this.touchItem(item));
    this._play(delay(1), say(this.node, '我只认门，不认人！', { stays: true }));
  }

  touchItem(item: Node): void {
    if (this._bEnd) return;
    this._play(wear(this._hero, item, 'hang01', COSTUME_FIT));
    for (const [slot, part] of Object.entries(OWN_PARTS)) {
      figureOf(this.son)!.setAttachment(slot, item === this.son ? null : part);
    }
  }

  override update(): void {
    if (this._bEnd) return;
    for (const item of this.costumes.children) item.x = Tools.clampf(item.x, -IN_REACH, IN_REACH);
    this.checkEnd();
  }

  checkEnd(): void {
    const { _hero: hero, node: keeper } = this;
    const post = keeper.x - keeper.width / 2;
    const [before, front] = [this._lastRoleX, hero.x + hero.width / 2];
    const passes = (x: number) => before <= x && front > x;
    const worn = wornBy(hero);
    this._lastRoleX = front;
    if (passes(post - HAILS)) this._play(say(keeper, this._greeting(worn), { open: 0.15 }));
    if (!passes(post) || worn === this.door) return;
    this._bEnd = true;
    if (worn === this.son) this._throwOut();
    else this._play(play(keeper, 'timen'), knockDown(hero, { sound: KICK_SOUND }), lose());
  }

  private _greeting(worn: Node | null): string {
    if (worn === this.door) return '是门啊，请进';
    if (worn === this.son) return '宝宝？你胖了？';
    if (worn === this.box) return '拒收快递！';
    return worn ? '草还会走路？' : '站住！';
  }

  private _throwOut(): void {
    this._play(
      lockHero(),
      play(this.node, 'angry'),
      meanwhile(say(this.node, '放下我儿子！', { open: 0.1 })),
      fling(this._hero),
      on(this.figure, moveBy(0.3, 0, 100), delay(0.5), moveBy(0.3, 0, -100)),
      lose(),
    );
  }

  private _play(...steps: Action[]): void {
    cutScene(levelOf(this.node), ...steps);
  }
}
