import type { Skeleton } from '@/engine';
import { ComponentBase } from '@/framework';
import { mgrSound } from '@/shell/sound/mgrSound';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { ANI, HeroEvent } from '../hero/GameHero';
import { OPEN_SOUND } from './DoorLeaf';

/** What the door does while the hero moves so. It has legs, and has learnt all of it from him. */
const DOOR_ANI: Record<string, string> = {
  [ANI.idle]: 'idle',
  [ANI.walk]: 'walk',
  [ANI.jump]: 'jump',
  [ANI.jump01]: 'jump01',
  [ANI.jump02]: 'jump02',
  [ANI.jump03]: 'jump03',
  [ANI.red]: 'bianhong',
  [ANI.jump01_xuli]: 'jump01_xuli',
};

/** A door that can walk: once told to follow, it moves like the hero whose `aniNode` it is. */
export class GameDoorActor extends ComponentBase {
  spineRef: Skeleton | null = null;
  _bDoorFollow = false;

  get bDoorFollow(): boolean {
    return this._bDoorFollow;
  }

  override onLoad(): void {
    super.onLoad();
    this.spineRef?.setMix(DOOR_ANI[ANI.jump02], DOOR_ANI[ANI.idle], 0.1);
    this.spineRef?.setMix(DOOR_ANI[ANI.jump02], DOOR_ANI[ANI.walk], 0.1);
    this._play([ANI.idle]);
    this.node.on(HeroEvent.ani, this._onAni, this);
    this.node.on(HeroEvent.scaleX, this._onScaleX, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this._onEnd });
  }

  doFollowHero(): void {
    this._bDoorFollow = true;
    this._play([ANI.walk]);
  }

  stopFollowHero(): void {
    this._bDoorFollow = false;
    this._play([ANI.idle]);
  }

  private _onAni(names: string[]): void {
    if (this._bDoorFollow) this._play(names);
  }

  private _onScaleX(scaleX: number): void {
    if (this._bDoorFollow) this.node.scaleX = scaleX;
  }

  private _onEnd(): void {
    this._bDoorFollow = false;
    this.spineRef?.setAnimation('open', false);
    mgrSound.play(OPEN_SOUND);
  }

  /** One after another; each repeats until the next one's turn. */
  private _play([first, ...rest]: string[]): void {
    this.spineRef?.setAnimation(DOOR_ANI[first]);
    for (const name of rest) this.spineRef?.addAnimation(DOOR_ANI[name]);
  }
}
