import { backOut, Label, type Node, RigidBody, scaleTo } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';

/** What the title says when so many crates are broken. */
const TITLES = [
  '钥匙在箱子里！',
  '钥匙在箱子里的箱子里！',
  '钥匙在箱子里的箱子里的箱子里！',
  '钥匙不在箱子里了！',
];

/** Height of a crate's foot from which it breaks. */
export const HIGH = 0;
/** px/s with which a crate jumps out of the one around it. */
const HOP = 300;
/** Height of the key's middle above the ground, and how far from the middle of the screen it may lie. */
const KEY_HEIGHT = 50;
const KEY_FAR = 440;

/** 钥匙在箱子里！ A crate breaks when it is dropped from high up. In it is a crate, and in that one, too. */
export class map031 extends mapBase {
  nodeBox = bind();
  nodeBox1 = bind();
  nodeBox2 = bind();
  nodeKey = bind();
  nodeLabelDesc = bind(Label);

  private _broken = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall });
  }

  onMsgGameBoxFall({ boxRef }: { boxRef: GameBoxFall }): void {
    const inside = [this.nodeBox1, this.nodeBox2, this.nodeKey][this._broken++];
    this.nodeLabelDesc.text = TITLES[this._broken];
    if (inside === this.nodeKey) this._showKey(boxRef.node);
    else this._unwrap(boxRef.node, inside);
  }

  private _unwrap({ x, y }: Node, crate: Node): void {
    crate.setPosition(x, y);
    crate.active = true;
    crate.getComponent(RigidBody)!.linearVelocity = { x: 0, y: HOP };
  }

  private _showKey({ x, y }: Node): void {
    const key = this.nodeKey;
    key.setPosition(Tools.clampf(x, -KEY_FAR, KEY_FAR), y + KEY_HEIGHT);
    key.scale = 0;
    key.active = true;
    key.runAction(scaleTo(0.3, 1).ease(backOut));
  }
}
