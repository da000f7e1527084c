/*
 * Lets the hero's head open the box where fingers and wood fail. Each jump is offered to the box,
 * which reports back through onBroken, and that releases the key. Taps and crates that break on
 * the lid both end in a rattle and a remark from the hero.
 */
import { delay } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, HeadButt, onTap, remark, say, sound, spillCrate, wobble } from '@/level/kit';

const CLANG_SOUND = 130;
/** Pixels between the middles of crate and box within which the one has broken on the other. */
const ON_THE_BOX = 90;

/** 比铁还硬，比钢还强的是？ His head. */
export class map045 extends mapBase {
  nodeBox = bind(HeadButt);
  nodeBoxItems = bind();
  nodeKey = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeBox.onBroken = () => this._freeKey();
    onTap(this.nodeBox.node, () => this._withstand('手指不够硬'));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall });
  }

  override jump(): void {
    super.jump();
    // The box judges for itself whether he stands right for a butt. The ?. lets a jump pass
    // quietly while no box is bound.
    this.nodeBox?.tryButt(this.nodeRole);
  }

  onMsgGameBoxFall({ boxRef: { node: crate } }: { boxRef: GameBoxFall }): void {
    spillCrate(crate, this.nodeBoxItems);
    const box = this.nodeBox.node;
    // With the box at -300, a crate that breaks above it at -380 is 80 away and counts, while one
    // at -390 is exactly 90 away and doesn't.
    if (crate.y > box.y && Math.abs(crate.x - box.x) < ON_THE_BOX) this._withstand('木头不够硬');
  }

  private _withstand(comment: string): void {
    // The tap handler stays registered after the box has broken, so this keeps an open box from
    // claiming that it has held out.
    if (this.nodeBox.bBroken) return;
    wobble(this.nodeBox.node, CLANG_SOUND);
    remark(this.nodeRole, comment);
  }

  private _freeKey(): void {
    this.nodeBox.springOut(this.nodeKey);
    cutScene(this, sound(CLANG_SOUND), delay(0.3), say(this.nodeRole, '是我的头！'));
  }
}
