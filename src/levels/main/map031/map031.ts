import { backOut, call, delay, Label, type Node, RigidBody, scaleTo } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, GROUND_Y, Remarks, standsOn } from '@/level/kit';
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
/** What he thinks of a crate that is tapped, and it of a jump onto it and of a drop from too low. */
const SAYS = {
  tapped: ['咣当……\n里面有东西！', '敲不开……', '小心轻放？\n那就偏不轻放！'],
  trodden: ['踩我？\n蛋能有多重……', '光踩不碎，\n得摔！', '再跳，\n算你按摩~'],
  low: ['就这？不疼~', '再高点，\n我可就怕了！'],
};
const RATTLE_SOUND = 226;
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
  private readonly _tapped = new Remarks(SAYS.tapped);
  private readonly _trodden = new Remarks(SAYS.trodden);
  private readonly _low = new Remarks(SAYS.low);
  private _bInAir = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.dragBodyEnd]]: this.onMsgDragBodyEnd,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    const wasInAir = this._bInAir;
    this._bInAir = this._role.jumpCount > 0;
    if (wasInAir && !this._bInAir) this._treadOn();
  }

  private _treadOn(): void {
    const crates = [this.nodeBox, this.nodeBox1, this.nodeBox2];
    const crate = crates.find((each) => standsOn(this._role, each));
    // Under its foot, for he is above.
    if (crate) this._trodden.by(crate, undefined, { below: true });
  }

  /** A crate that is tapped and not lifted hops, and what is in it rattles. */
  onMsgDragBodyEnd({ node: crate }: { node: Node }): void {
    if (crate.getBoundingBox().y > GROUND_Y + ON_GROUND) {
      this._waitForDrop(crate);
      return;
    }
    this._tapped.by(this.nodeRole);
    crate.getComponent(RigidBody)!.linearVelocity = { x: 0, y: HOP / 2 };
    mgrSound.play(RATTLE_SOUND);
  }

  /** From high up it is still falling then, and about to break. */
  private _waitForDrop(crate: Node): void {
    const isWhole = () => crate.active && !crate.getComponent(GameBoxFall)!._bCanBroken;
    cutScene(
      this,
      delay(0.6),
      call(() => isWhole() && this._low.by(crate, 1)),
    );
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
