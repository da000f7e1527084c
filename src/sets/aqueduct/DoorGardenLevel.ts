import { moveBy, seq } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { GardenLevel } from '@/level/kit/garden/GardenLevel';
import { bury } from '@/level/kit/garden/growOut';
import { remark } from '@/level/kit/speech/remark';
import { hush } from '@/level/kit/speech/say';
import { TRIED } from '@/level/touch/AnswersTry';
import { mgrSound } from '@/shell/sound/mgrSound';

const GROW_SOUND = 113;

/** A garden in which the exit grows: the seed becomes a young plant, then fertilizer and water each help it on. */
export class DoorGardenLevel extends GardenLevel {
  nodeDoorEnd = bind();
  nodeSoil = bind();

  _targetWaterCount = 1;
  _waterCount = 0;
  /** Enough water has come. */
  _bOpenDoor = false;
  /** Growths that have come, of the two it takes. */
  _countGrow = 0;
  _bPlayFlower1ing = false;
  _bPlayedFlower1 = false;
  _bPlayFlower2ing = false;
  _bPlayedFlower2 = false;
  _bPlayedDoor = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeFlower2.on(TRIED, () => this._bPlayedFlower2 && this._askForMore());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.water]]: this.onMsgGameWater });
  }

  override _onSown(): void {
    this.tryPlayFlower1();
  }

  override _onFertilized(): void {
    this._grow();
  }

  onMsgGameWater(): void {
    if (this._bOpenDoor) return;
    this.nodeSoil.active = true;
    this._waterCount++;
    if (this._waterCount < this._targetWaterCount) return;
    this._bOpenDoor = true;
    this._grow();
  }

  tryPlayFlower1(): void {
    this._bPlayFlower1ing = true;
    this._growFlower1(() => {
      this._bPlayFlower1ing = false;
      this._bPlayedFlower1 = true;
      if (this._countGrow === 0) remark(this.nodeFlower1, '又渴又饿……', 1.8);
      this.tryPlayGrow();
    });
  }

  private _grow(): void {
    this._countGrow++;
    this.tryPlayGrow();
  }

  /** Shows the next growth that has come, one after another. */
  tryPlayGrow(): void {
    if (!this._bPlayedFlower1 || this._bPlayFlower1ing || this._bPlayFlower2ing) return;
    if (this._countGrow >= 1 && !this._bPlayedFlower2) this._playFlower2();
    else if (this._countGrow >= 2 && !this._bPlayedDoor) this._playDoor();
  }

  private _playFlower2(): void {
    this._bPlayFlower2ing = true;
    this._growFlower2(() => {
      this._bPlayFlower2ing = false;
      this._bPlayedFlower2 = true;
      this._askForMore();
      this.tryPlayGrow();
    });
  }

  private _askForMore(): void {
    if (this._countGrow >= 2) return;
    remark(this.nodeFlower2, this._bOpenDoor ? '喝饱了，还没吃饭呢~' : '吃饱了，好渴呀~', 2.5);
  }

  /** The flower rides up on it. */
  private _playDoor(): void {
    const { nodeDoorEnd, nodeFlower2 } = this;
    this._bPlayedDoor = true;
    bury(nodeDoorEnd, this.nodeTarget);
    nodeDoorEnd.runAction(moveBy(0.5, 0, nodeDoorEnd.height + 5));
    nodeFlower2.runAction(seq(hush(nodeFlower2), moveBy(0.5, 0, nodeDoorEnd.height)));
    mgrSound.play(GROW_SOUND);
  }
}
