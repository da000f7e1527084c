import type { Collider } from '@/engine';
import { ComponentBase } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { showLevelTip, showTipBelow } from '../showLevelTip';
import type { GamePassword1 } from './GamePassword1';

const WRONG_SOUND = 109;

/** A lock that opens to the digits of its blocks. */
export class GamePasswordGroup extends ComponentBase {
  /** In the order of the code. */
  passwords: GamePassword1[] = [];
  /** Through which he leaves, wherever he was when he typed the code. */
  exit: Collider | null = null;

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
      showTipBelow('密码正确');
      this.sendMsg(GameMsgStrs[GameMsgIds.end], { selfCollider: this.exit ?? undefined });
    } else {
      showLevelTip('密码错误');
      mgrSound.play(WRONG_SOUND);
    }
  }
}
