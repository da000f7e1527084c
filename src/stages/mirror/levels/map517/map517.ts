import { tweenTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { changeLook, dragAndDrop, GROUND_Y, popOut, puff, remark, wobble } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const SOUND = { given: 108, refilled: 170, door: 113 };

/** 重复利用 The block gives only a question. With the question mark put back, it is as good as new. */
export class map517 extends mapBase {
  node1 = bind();
  node2 = bind();
  nodeBox = bind();
  nodeBoxArea = bind();
  nodeDoorEnd = bind();

  /** While it shows its mark. */
  private get _isArmed(): boolean {
    return this.nodeBox.find('spr1')!.active;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  onMsgGameMap1(): void {
    const { nodeBox: box, node1: notice, nodeDoorEnd: door } = this;
    if (!this._isArmed) {
      if (!door.active) remark(this.nodeRole, '空了……', 2, { below: true });
      return;
    }
    changeLook(box);
    puff(box, box.worldPosition, SOUND.given);
    if (notice.active) this._raiseDoor();
    else popOut(box, notice, { rise: 80, done: () => this._loosenMark() });
  }

  private _loosenMark(): void {
    dragAndDrop(this.node2, {
      threshold: 50,
      targets: [{ at: this.nodeBoxArea, snap: true, onDrop: () => this._rearm() }],
      onTap: () => wobble(this.node2),
    });
  }

  private _rearm(): void {
    const { nodeBox: box } = this;
    this.node2.active = false;
    box.find('spr1')!.active = true;
    box.find('spr2')!.active = false;
    wobble(box);
    mgrSound.play(SOUND.refilled);
  }

  private _raiseDoor(): void {
    this.nodeDoorEnd.active = true;
    this.nodeDoorEnd.runAction(tweenTo(1, { y: GROUND_Y }));
    mgrSound.play(SOUND.door);
  }
}
