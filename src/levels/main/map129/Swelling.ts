import { call, delay, type Node, on, tweenTo } from '@/engine';
import { Tools } from '@/framework';
import {
  clearRolePhysic,
  cutScene,
  type Draggable,
  dragAndDrop,
  face,
  figureOf,
  GROUND_Y,
  lockHero,
  pose,
  recoverRolePhusic,
  remark,
  sound,
  turnTo,
  wobble,
} from '@/level/kit';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { SOUND } from './Decoys';
import type { map129 } from './map129';

/** On the nozzle: so far left of the extinguisher, and at this height. */
const SEAT = { left: 40, y: -55 };
const SIZE = { usual: [66, 88], swollen: [116, 140] } as const;
const BOUNDS = { left: -460, right: 460, bottom: GROUND_Y, top: 150 };
/**
 * So many times he crosses a line, so many pixels right of where he was touched, and it all comes up.
 * He takes the line along, so that he can be shaken above the fire too.
 */
const SHAKE = { crossings: 8, line: 30 };
/** There is no room for his words above his swollen head. */
const BESIDE = { at: { x: 62, y: 95 }, toThe: 'right' } as const;
const JET = { seconds: 2, x: 10, y: 50 };

/** The hero as a water balloon: filled at the extinguisher, shaken, and emptied through his mouth. */
export class Swelling {
  /** From the tap on the extinguisher until he is thin again. */
  _bCongQi = false;
  /** The jet has started. */
  isPenShui = false;

  private _drag: Draggable | null = null;
  private _shake = { line: 0, bRight: false, count: 0 };

  constructor(private readonly _level: map129) {}

  private get _hero(): Node {
    return this._level.nodeRole;
  }

  fillUp(): void {
    const { _hero: hero, _level: level } = this;
    this._bCongQi = true;
    clearRolePhysic(hero);
    this._castShadow(false);
    cutScene(
      level,
      lockHero(),
      face(hero, 'right'),
      pose(hero, 'jump01', 'jump02'),
      sound(SOUND.water),
      on(hero, tweenTo(0.3, { x: level.nodeMieHuoQi.x - SEAT.left, y: SEAT.y })),
      pose(hero, 'p0102', 'p0203', 'idle03'),
      delay(1.5),
      call(() => this._offerDrag()),
    );
  }

  private _offerDrag(): void {
    const { _hero: hero } = this;
    hero.setContentSize(SIZE.swollen[0], SIZE.swollen[1]);
    remark(hero, '喝撑了，千万别晃我……', 2, BESIDE);
    this._drag = dragAndDrop(hero, {
      bounds: BOUNDS,
      miss: 'stay',
      onStart: () => (this._shake = { line: hero.x + SHAKE.line, bRight: false, count: 0 }),
      onMove: () => this._onMoved(),
      onTap: () => this._slosh(0.3),
      onMiss: () => this.isPenShui && this._letGo(),
    });
  }

  /** The shadow at his feet would fly with him. */
  private _castShadow(bCast: boolean): void {
    figureOf(this._hero)!.setAttachment('shadow', bCast ? 'shadow' : null);
  }

  private _onMoved(): void {
    const { _hero: hero, _shake: shake } = this;
    this._level.nodePenquan.setPosition(hero.x + JET.x, hero.y + JET.y);
    shake.line = Tools.clampf(shake.line, hero.x - SHAKE.line, hero.x + SHAKE.line);
    if (this.isPenShui || hero.x > shake.line === shake.bRight) return;
    shake.bRight = !shake.bRight;
    if (++shake.count >= SHAKE.crossings) this.onPenShui();
    else this._slosh(shake.count / SHAKE.crossings);
  }

  /** A few drops, more each time, tell that it is working. */
  private _slosh(share: number): void {
    const { x, y } = this._hero.worldPosition;
    wobble(this._hero);
    playSpineOnce('splash', x + 16, y + 64, 0.2 + 0.5 * share);
  }

  onPenShui(): void {
    const { _hero: hero, _level: level } = this;
    this.isPenShui = level.nodePenquan.active = true;
    turnTo(hero, -1);
    level._role.holdPose('tu', false);
    figureOf(hero)!.timeScale = 1 / JET.seconds;
    cutScene(
      level,
      sound(SOUND.water),
      delay(JET.seconds),
      call(() => this._beThin()),
    );
  }

  /** The jet ends, and he falls. */
  private _letGo(): void {
    if (!this._drag) return;
    this._drag.destroy();
    this._drag = null;
    this._level.nodePenquan.active = false;
    this._castShadow(true);
    recoverRolePhusic(this._hero);
    this._level.enableRoleMove();
  }

  private _beThin(): void {
    const { _hero: hero } = this;
    this._letGo();
    this._bCongQi = this.isPenShui = false;
    hero.setContentSize(SIZE.usual[0], SIZE.usual[1]);
    figureOf(hero)!.timeScale = 1;
    this._level._role.dropPose();
    if (!this._level.isMieHuo) remark(hero, '我只会朝左喷水……', 2);
  }
}
