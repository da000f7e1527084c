import { fadeIn, fadeOut, type Node, put, scaleTo, show } from '@/engine';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { onRub, wobble } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { type DifferencesLevel, dragTogether, type Pair } from '@/stages/differences/kit';

export const FLOOR = -200;
const SOUND = { lit: 123, putOut: 311 };
/** Strokes that light the wood, however many tries they take. */
const STROKES = 6;

/** Wood that is rubbed alight, carried about, and put out by rain. */
export class Campfires {
  private readonly _fires: Pair;
  private _state: 'unlit' | 'lit' | 'putOut' = 'unlit';
  private _strokesLeft = STROKES;

  constructor(private readonly _level: DifferencesLevel) {
    this._fires = _level.pair('nodeFireRoot#_1');
  }

  /** @param onCarried is given the right picture's flame, which no rain ever reaches */
  begin(onCarried: (flame: Node) => void): void {
    const { _level: level, _fires: fires } = this;
    const isUnlit = () => this._state === 'unlit';
    for (const fire of fires.both) {
      onRub(fire, () => {}, { strokes: Infinity, when: isUnlit, onStroke: () => this._rub() });
    }
    fires.onTouch((event) => {
      const isLifted = event.name === 'ended' || event.name === 'cancelled';
      if (isLifted && isUnlit()) this._rattle();
      if (event.isClick() && isUnlit()) level.chat(level.heroes, '没带火柴……');
    });
    dragTogether(fires, {
      when: () => !isUnlit(),
      floor: FLOOR,
      onMove: () => onCarried(fires.right.find('fire')!),
    });
    level.awaitFind(fires, { when: () => this._state === 'putOut', y: 20 });
    level.registerListeners({
      [GameMsgStrs[GameMsgIds.map3]]: ({ selfCollider, otherCollider }: TriggerPayload = {}) => {
        if (otherCollider?.node.name === 'CC_nodeRain') this._soak(selfCollider!.node);
      },
    });
  }

  private _rattle(): void {
    for (const wood of this._fires.part('muChai').both) wobble(wood, null);
  }

  private _rub(): void {
    this._rattle();
    if (--this._strokesLeft > 0) return;
    this._state = 'lit';
    mgrSound.play(SOUND.lit);
    this._fires
      .part('fire')
      .run(() => [
        put({ scale: 0 }),
        show(),
        scaleTo(0.15, 1.2),
        scaleTo(0.1, 0.9),
        scaleTo(0.05, 1),
      ]);
  }

  private _soak(fire: Node): void {
    if (this._state !== 'lit') return;
    this._state = 'putOut';
    mgrSound.play(SOUND.putOut);
    const flame = fire.find('fire')!;
    flame.stopAllActions();
    flame.runAction(scaleTo(0.3, 0));
    fire.find('kill')!.runAction(fadeIn(0.3));
    fire.find('muChai')!.runAction(fadeOut(0.3));
  }
}
