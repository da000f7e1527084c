import { call, delay, until } from '@/engine';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { Aside, onTap, remark, TRIED, wobble } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import type { map534 } from './map534';

/** Nothing that silences other speakers impresses this one, and somebody upstairs suffers. */
export class Jeers extends Aside {
  override during(level: map534) {
    const { nodeBattery: battery, nodeSufferer: sufferer, nodeVoice: noise } = level;
    const speaker = level.find('CC_nodeSpeaker')!;
    const jeer = (line: string, hold?: number) => {
      wobble(speaker);
      if (noise.active) remark(speaker, line, hold);
    };
    const complain = () => {
      const line = noise.active ? '隔壁奶奶怎么\n还睡得着？' : '世界清静了~';
      remark(sufferer, line, 2);
    };
    // The words stay until the pause menu no longer hides them.
    const defySilence = () => {
      if (mgrSound.getMusicVolmue() <= 0) jeer('静音也没用，我自带电池！', 5);
    };
    const listen = () => {
      onTap(speaker, () => jeer('没人管得了我！'));
      battery.on(TRIED, () => jeer('电池焊死了，抠不下来！'));
      sufferer.on(TRIED, complain);
      this.registerListeners({ [GameMsgStrs[GameMsgIds.btnVoice]]: defySilence });
    };
    return [call(listen), delay(3), call(complain), until(() => !noise.active), call(complain)];
  }
}
