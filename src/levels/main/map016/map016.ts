import { backOut, delay, fadeOut, jumpTo, type Node, put, scaleTo, seq } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { changeLook, popOut } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const STONE_SOUND = 170;
/** From whose top the bird flies up when the hero touches it, and where it sits down next. */
const NEXT_PERCH: Record<string, string> = { box: 'groudHide', groudHide: 'CC_nodeDoorEnd' };

/** 虽然看不见，但是确实有 The bridge that one sees is a mirage. The stones that nobody sees are real: a bird sits on them. */
export class map016 extends mapBase {
  nodeBird = bind();
  nodeCoin = bind();
  nodeMirage = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgBumped,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgTouched,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgMirage,
    });
  }

  onMsgBumped(payload: TriggerPayload | undefined): void {
    const { nodeCoin } = this;
    const vanish = seq(delay(0.2), fadeOut(0.3));
    popOut(blockOf(payload), nodeCoin, { done: () => void nodeCoin.runAction(vanish) });
  }

  onMsgTouched(payload: TriggerPayload | undefined): void {
    const block = blockOf(payload);
    changeLook(block);
    const look = block.getChildByName('spr2')!;
    look.runAction(seq(put({ scale: 0.6 }), scaleTo(0.3, 1).ease(backOut)));
    mgrSound.play(STONE_SOUND);
    this._scareBird(this.find(NEXT_PERCH[block.name])!);
  }

  private _scareBird({ x, y, anchorY, height }: Node): void {
    this.nodeBird.stopAllActions();
    this.nodeBird.runAction(jumpTo(0.7, x, y + (1 - anchorY) * height - 2, 40));
  }

  /** It was never there. */
  onMsgMirage(): void {
    this.nodeMirage.runAction(fadeOut(0.4));
  }
}

const blockOf = (payload: TriggerPayload | undefined): Node => payload!.selfCollider!.node;
