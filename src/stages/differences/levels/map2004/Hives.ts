import {
  type Action,
  all,
  backOut,
  call,
  delay,
  easeIn,
  fadeIn,
  fadeOut,
  forever,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  show,
  tweenTo,
} from '@/engine';
import { unregisterTouchHandler } from '@/framework';
import {
  appear,
  cutScene,
  figureOf,
  middleOf,
  overlaps,
  puff,
  remark,
  sound,
  vanish,
} from '@/level/kit';
import { type DifferencesLevel, type Pair, swing } from '@/stages/differences/kit';

const SOUND = { bees: 266, sizzle: 311 };
/** Pixels below the branch at which a hive catches fire. */
const FLAME_BELOW = 70;
/** The boy stands under the hive, and his words leave it in sight. */
export const ASIDE = { toThe: 'left' } as const;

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

  /** @param onFound the burnt hive has been found */
  begin(onFound: () => void): void {
    this._hives.onTap(() => this._onTap(onFound));
    // The second time clouds that have been found already have their say first.
    if (this._level.bWiser) this._level.chatAfter(4.5, this._boys, '又想捅？\n先拿火熏熏！', ASIDE);
    else this._level.chatAfter(3, this._boys, '蜂窝先别捅！\n蜜蜂都在家呢', ASIDE);
  }

  holdFlame(flame: Node): void {
    const hive = this._hives.right;
    if (this._state !== 'intact' || !overlaps(flame, hive)) return;
    this._state = 'burning';
    this._sizzle();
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

  /** It has rained at the left for long: that hive only steams. */
  private _sizzle(): void {
    const hive = this._hives.left;
    const wet = hive.find('wet')!;
    wet.active = true;
    for (const [i, drop] of wet.children.entries()) {
      const { y } = drop;
      const fall = all(tweenTo(0.5, { y: y - 70 }).ease(easeIn(2)), seq(delay(0.3), fadeOut(0.2)));
      const drip = seq(put({ y, opacity: 255 }), delay(0.9), fall, delay(0.3));
      drop.runAction(seq(delay(0.35 * i), forever(drip)));
    }
    puff(hive, middleOf(hive), null);
    cutScene(this._level, sound(SOUND.sizzle));
    remark(this._boys.left, '滋……淋透了，\n点不着！', 2, ASIDE);
    remark(this._boys.right, '着了着了！', 2, ASIDE);
  }

  private _onTap(onFound: () => void): void {
    if (this._state === 'burning') return;
    if (this._state === 'burnt') {
      this._state = 'found';
      unregisterTouchHandler(this._hives.right);
      this._level.markFound(this._hives, { on: this._hives.part('middle') });
      this._level.chat(this._boys, '左边的蜜蜂还醒着……', 2, ASIDE);
      onFound();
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
      this._attack(0, SOUND.bees),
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
