import {
  type Action,
  backOut,
  call,
  delay,
  fadeIn,
  fadeOut,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  show,
} from '@/engine';
import { unregisterTouchHandler } from '@/framework';
import { appear, cutScene, figureOf, overlaps, sound, vanish } from '@/level/kit';
import { type DifferencesLevel, type Pair, swing } from '@/stages/differences/kit';

const BEES_SOUND = 266;
/** Pixels below the branch at which a hive catches fire. */
const FLAME_BELOW = 70;

/** The right hive can be burnt. Whole hives answer a poke with their bees, but only once. */
export class Hives {
  private readonly _hives: Pair;
  private readonly _boys: Pair;
  private _state: 'intact' | 'burning' | 'burnt' | 'found' = 'intact';
  private _bPoked = false;

  constructor(private readonly _level: DifferencesLevel) {
    this._hives = _level.pair('nodeFW#_1');
    this._boys = _level.pair('nodeBoy#');
  }

  begin(): void {
    this._hives.onTap(() => this._onTap());
  }

  holdFlame(flame: Node): void {
    const hive = this._hives.right;
    if (this._state !== 'intact' || !overlaps(flame, hive)) return;
    this._state = 'burning';
    cutScene(
      this._level,
      on(
        this._level.find('CC_nodeFire')!,
        put({ x: hive.x, y: hive.y - FLAME_BELOW }),
        scaleTo(0.3, 1).ease(backOut),
        meanwhile(on(hive.find('burnt')!, put({ opacity: 0 }), show(), fadeIn(1))),
        meanwhile(on(hive.find('intact')!, fadeOut(1))),
        delay(1.5),
        scaleTo(0.3, 0),
      ),
      call(() => {
        this._state = 'burnt';
      }),
    );
  }

  private _onTap(): void {
    if (this._state === 'burning') return;
    if (this._state === 'burnt') {
      this._state = 'found';
      unregisterTouchHandler(this._hives.right);
      this._level.markFound(this._hives, { on: this._hives.part('middle') });
      return;
    }
    if (this._bPoked) return;
    this._bPoked = true;
    if (this._state === 'intact') this._stingBoth();
    else this._stingLeft();
  }

  private _stingBoth(): void {
    const level = this._level;
    cutScene(level, this._attack(1, null));
    cutScene(
      level,
      this._attack(0, BEES_SOUND),
      call(() => level.regret('两边都被蜇了！')),
    );
  }

  private _stingLeft(): void {
    unregisterTouchHandler(this._hives.left);
    cutScene(
      this._level,
      this._attack(0, null, { bBeesLinger: true }),
      call(() => this._level.awaitTap(this._boys, { y: 35 })),
    );
  }

  private _attack(side: number, soundId: number | null, { bBeesLinger = false } = {}): Action {
    const boy = this._boys.both[side];
    const bees = this._level.pair('nodeMF#_1').both[side];
    const brawl = this._level.pair('nodeDaJia#').both[side];
    const stung = boy.find('stung')!;
    return seq(
      on(this._hives.both[side], swing(10, -10, 10, -10, 10, 0)),
      sound(soundId),
      on(bees, fadeIn(0.5), delay(0.3), moveTo(0.5, boy.x - 50, boy.y + boy.height / 2)),
      on(bees, put({ opacity: bBeesLinger ? 255 : 0 })),
      appear(brawl),
      delay(0.5),
      vanish(bees, boy.find('well')!),
      appear(stung),
      call(() => figureOf(stung)!.setAttachment('bumps', 'bumps')),
      delay(0.5),
      vanish(brawl),
    );
  }
}
