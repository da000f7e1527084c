import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { Lively } from '@/level/kit';
import { coverEars, uncoverEars } from '@/sets/noise';
import { mgrSound } from '@/shell/sound/mgrSound';

/** 深夜扰民. The speaker has no switch of its own: it is the game's sound that keeps the street awake. */
export class map050 extends mapBase {
  nodeCone = bind(Lively);
  nodeLights = bind();
  nodeSleep = bind();
  nodeVoice = bind();
  nodeWall = bind();

  /** Volumes that he came with. */
  private _music = mgrSound.getMusicVolmue();
  private _effects = mgrSound.getEffectVolume();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    if (mgrSound.getMusicVolmue() <= 0) {
      mgrSound.setMusicVomue(1);
      mgrSound.setEffectVolume(1);
    }
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.btnVoice]]: this.onMsgGameBtnVoice,
      [GameMsgStrs[GameMsgIds.end]]: this._giveSoundBack,
      [GameMsgStrs[GameMsgIds.map1]]: () => coverEars(this),
      [GameMsgStrs[GameMsgIds.map2]]: () => uncoverEars(this),
    });
  }

  onMsgGameBtnVoice(): void {
    const isLoud = mgrSound.getMusicVolmue() > 0;
    for (const node of [this.nodeVoice, this.nodeWall, this.nodeLights]) node.active = isLoud;
    this.nodeCone.enabled = isLoud;
    this.nodeSleep.active = !isLoud;
  }

  override onDestroy(): void {
    super.onDestroy();
    this._giveSoundBack();
  }

  /** Silence was the trick, not a wish for the rest of the game. */
  private _giveSoundBack(): void {
    if (this._music <= 0 || mgrSound.getMusicVolmue() > 0) return;
    mgrSound.setMusicVomue(this._music);
    mgrSound.setEffectVolume(this._effects);
  }
}
