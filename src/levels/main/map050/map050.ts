import { delay, forever, later, seq } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, Lively, onTap, remark, say, wobble } from '@/level/kit';
import { coverEars, uncoverEars } from '@/sets/noise';
import { mgrSound } from '@/shell/sound/mgrSound';

const COMPLAINTS = ['吵死啦！', '几点了还不睡！', '谁把声音关一下！'];

/** 深夜扰民. The speaker has no switch of its own: it is the game's sound that keeps the street awake. */
export class map050 extends mapBase {
  nodeCone = bind(Lively);
  nodeLights = bind();
  nodeNeighbour = bind();
  nodeSleep = bind();
  nodeSpeaker = bind();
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
    onTap(this.nodeSpeaker, () => this._lookForSwitch());
    const complain = (line: string) => [
      delay(1),
      later(() => (this.nodeVoice.active ? say(this.nodeNeighbour, line, { hold: 1.5 }) : null)),
    ];
    cutScene(this, forever(seq(...COMPLAINTS.flatMap(complain))));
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

  private _lookForSwitch(): void {
    wobble(this.nodeSpeaker);
    if (this.nodeVoice.active) remark(this.nodeRole, '开关不在音箱上');
  }
}
