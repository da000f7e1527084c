import { backOut, delay, fadeOut, jumpTo, type Node, scaleTo, seq } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { changeLook, popOut, thinkBack } from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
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
    this._showFound();
    thinkBack(this, '看得见的桥……\n反而没有？');
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgBumped,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgTouched,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgMirage,
    });
  }

  /** Stones that were found in an attempt before this one are in sight from the start. */
  private _showFound(): void {
    for (const name of this._found) {
      const stone = this.find(name)!;
      changeLook(stone);
      const { x, y } = perchOn(this._nextPerch(stone));
      this.nodeBird.setPosition(x, y);
    }
  }

  private get _found(): readonly string[] {
    return (sceneOf(this).context.kept as string[] | undefined) ?? [];
  }

  onMsgBumped(payload: TriggerPayload | undefined): void {
    const { nodeCoin } = this;
    const vanish = seq(delay(0.2), fadeOut(0.3));
    popOut(blockOf(payload), nodeCoin, { done: () => void nodeCoin.runAction(vanish) });
  }

  onMsgTouched(payload: TriggerPayload | undefined): void {
    const block = blockOf(payload);
    if (this._found.includes(block.name)) return;
    sceneOf(this).context.kept = [...this._found, block.name];
    changeLook(block);
    const look = block.getChildByName('spr2')!;
    look.scale = 0.6;
    look.runAction(scaleTo(0.3, 1).ease(backOut));
    mgrSound.play(STONE_SOUND);
    const { x, y } = perchOn(this._nextPerch(block));
    this.nodeBird.stopAllActions();
    this.nodeBird.runAction(jumpTo(0.7, x, y, 40));
  }

  private _nextPerch(stone: Node): Node {
    return this.find(NEXT_PERCH[stone.name])!;
  }

  /** It was never there. */
  onMsgMirage(): void {
    this.nodeMirage.runAction(fadeOut(0.4));
  }
}

const blockOf = (payload: TriggerPayload | undefined): Node => payload!.selfCollider!.node;

const perchOn = ({ x, y, anchorY, height }: Node) => ({ x, y: y + (1 - anchorY) * height - 2 });
