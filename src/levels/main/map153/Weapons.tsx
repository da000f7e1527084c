import { type Action, call, delay, jumpTo, meanwhile, type Node } from '@/engine';
import {
  act,
  type CutScene,
  cutScene,
  facingOf,
  figureOf,
  GROUND_Y,
  hopTo,
  Picture,
  play,
  stageTime,
} from '@/level/kit';
import { launch, Shot, shoot } from '@/sets/guns';
import type { map153 } from './map153';

/** Seconds between two attacks of either kind. */
const COOL_DOWN = 0.5;
const FLIGHT = { speed: 500, reach: 1200 };
const HOP = { seconds: 0.5, height: 50, bTurnsAlong: true };
/** How each lies on its card, and the degrees at which he holds it. */
export const ON_CARD = { bang: { x: -30, y: -8, angle: 32 }, qiang: { x: -15, y: 6, angle: 0 } };
const IN_HAND = { bang: 55, qiang: 0 };
const SLASH = { ahead: 50, y: -80 };

export type Weapon = keyof typeof ON_CARD;

const slash = (
  <Shot>
    <Picture path="2d/map153/slash" />
  </Shot>
);

/** A stick that is good for three blows and a gun that never runs dry. He holds one at a time. */
export class Weapons {
  hasWuQi: Weapon | null = null;
  /** Of the stick: it breaks at 1. */
  NaiJiu = 4;

  private _timer = 0;
  /** What his hands are at. */
  private _deed: CutScene | null = null;

  constructor(private readonly _level: map153) {}

  /** False when there is nothing to take, or he has no hand free just now. */
  take(weapon: Weapon): boolean {
    const { hasWuQi: old, _level: level } = this;
    if (this._deed?.isPlaying || weapon === old || (weapon === 'bang' && this.NaiJiu === 1))
      return false;
    const hand = figureOf(level.nodeRole)!.getAttachedNode('chegngan2');
    const back = old
      ? [meanwhile(hopTo(this._nodeOf(old), this._cardOf(old), { ...HOP, ...ON_CARD[old] }))]
      : [];
    this.hasWuQi = weapon;
    level._role.setPose('qiang');
    this._act(...back, hopTo(this._nodeOf(weapon), hand, { ...HOP, angle: IN_HAND[weapon] }));
    return true;
  }

  fire(): void {
    const { nodeRole, nodeBulletLayer } = this._level;
    if (this._mayAttack()) this._act(shoot(nodeRole, nodeBulletLayer, FLIGHT, 0.3));
  }

  swing(): void {
    if (!this._mayAttack()) return;
    const { nodeRole: hero } = this._level;
    const pace = (timeScale: number) => call(() => (figureOf(hero)!.timeScale = timeScale));
    this._act(
      pace(2),
      play(hero, 'bangqiu_ji01', 'bangqiu_ji02', 'bangqiu_ji03', 'qiang_idle'),
      delay(0.5),
      call(() => this._slash()),
      delay(0.4),
      pace(1),
    );
  }

  private _mayAttack(): boolean {
    if (stageTime(this._level) - this._timer < COOL_DOWN) return false;
    this._timer = stageTime(this._level);
    return true;
  }

  private _slash(): void {
    if (this.NaiJiu === 1) return;
    const { nodeRole: hero, nodeBulletLayer: layer, nodeBang: stick } = this._level;
    const side = facingOf(hero);
    const from = layer.convertToWorldSpaceAR({ x: hero.x + SLASH.ahead * side, y: SLASH.y });
    launch(layer, from, { ...FLIGHT, side, shot: slash });
    if (--this.NaiJiu === 1) this._break();
    else for (const [i, look] of stick.children.entries()) look.active = i === 4 - this.NaiJiu;
  }

  private _break(): void {
    const { nodeBang: stick, nodeBulletLayer: layer, _role: role } = this._level;
    this.hasWuQi = null;
    if (!role.bHelpless) role.setPose(null);
    for (const [i, piece] of [...stick.children[2].children].entries()) {
      piece.moveInto(layer);
      piece.angle = 0;
      piece.runAction(
        jumpTo(0.5, piece.x + (i === 0 ? 20 : -20), GROUND_Y + (i === 0 ? -10 : 4), 50),
      );
    }
  }

  private _nodeOf(weapon: Weapon): Node {
    return weapon === 'bang' ? this._level.nodeBang : this._level.nodeQiang;
  }

  private _cardOf(weapon: Weapon): Node {
    return weapon === 'bang' ? this._level.nodeBtnBang : this._level.nodeBtnQiang;
  }

  private _act(...steps: Action[]): void {
    this._deed = cutScene(this._level, act(...steps));
  }
}
