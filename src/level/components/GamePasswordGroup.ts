import { ComponentBase } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { showLevelTip } from '../showLevelTip';
import type { GamePassword1 } from './GamePassword1';

const WRONG_SOUND = 109;
/** Event of the lock: its code was not this one. */
export const WRONG_CODE = 'wrongCode';
/** From where it rises: the card of the win comes at once, and is in the middle. */
const BELOW_CARD = -255;

/** A lock that opens to the digits of its blocks. */
export class GamePasswordGroup extends ComponentBase {
  /** In the order of the code. */
  passwords: GamePassword1[] = [];

  override onLoad(): void {
    super.onLoad();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.passwordBack]]: this.onMsgGamePasswordBack,
      [GameMsgStrs[GameMsgIds.passwordDialog]]: this.onMsgGamePasswordDialog,
    });
  }

  getNums(): number[] {
    return this.passwords.map((password) => password.getTargetNum());
  }

  onMsgGamePasswordDialog(): void {
    mgrDirector.openDialog('vPasswordDialog', { targetCount: this.passwords.length });
  }

  onMsgGamePasswordBack({ words }: { words: number[] }): void {
    if (this.getNums().every((digit, i) => digit === words[i])) {
      showLevelTip('密码正确', BELOW_CARD);
      this.sendMsg(GameMsgStrs[GameMsgIds.end]);
    } else {
      this.node.emit(WRONG_CODE, words.join(''));
      mgrSound.play(WRONG_SOUND);
    }
  }
}
