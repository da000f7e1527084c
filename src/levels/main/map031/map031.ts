import { backOut, delay, Label, later, type Node, RigidBody, scaleTo } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, GROUND_Y, remark, say } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

/** What the title says when so many crates are broken. */
const TITLES = [
  '钥匙在箱子里！',
  '钥匙在箱子里的箱子里！',
  '钥匙在箱子里的箱子里的箱子里！',
  '钥匙不在箱子里了！',
];

/** px/s with which a crate jumps out of the one around it. */
const HOP = 300;
/** Pixels above the ground up to which a crate counts as standing on it. */
const ON_GROUND = 5;
/** What he thinks of a crate that is tapped, and it of a drop from too low. */
const SAYS = {
  tapped: ['咣当……\n里面有东西！', '敲不开……', '小心轻放？\n那就偏不轻放！'],
  low: ['就这？不疼~', '再高点，\n我可就怕了！'],
};
const RATTLE_SOUND = 226;
/** Height of the key's middle above the ground, and how far from the middle of the screen it may lie. */
const KEY_HEIGHT = 50;
const KEY_FAR = 440;

/** 钥匙在箱子里！ A crate breaks when it is dropped from high up. In it is a crate, and in that one, too. */
export class map031 extends mapBase {
  nodeBox1 = bind();
  nodeBox2 = bind();
  nodeKey = bind();
  nodeLabelDesc = bind(Label);

  private _broken = 0;
  private _taps = 0;
  private _lowDrops = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.dragBodyEnd]]: this.onMsgDragBodyEnd,
    });
  }

  /** A crate that is tapped and not lifted hops, and what is in it rattles. */
  onMsgDragBodyEnd({ node: crate }: { node: Node }): void {
    if (crate.getBoundingBox().y > GROUND_Y + ON_GROUND) {
      this._waitForDrop(crate);
      return;
    }
    remark(this.nodeRole, SAYS.tapped[Math.min(this._taps++, SAYS.tapped.length - 1)]);
    crate.getComponent(RigidBody)!.linearVelocity = { x: 0, y: HOP / 2 };
    mgrSound.play(RATTLE_SOUND);
  }

  private _waitForDrop(crate: Node): void {
    const line = () => SAYS.low[Math.min(this._lowDrops++, SAYS.low.length - 1)];
    const boast = later(() => crate.active && say(crate, line()));
    cutScene(this, delay(0.6), boast);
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
