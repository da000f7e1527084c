import { jumpBy, type Node } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { changeLook, cutScene, onTap, puff, remark, say, wobble } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const SWAP_SOUND = 170;
/** What the bird says at every nightfall and every dawn, until it has had enough. */
const GREETINGS = ['晚安~', '早！', '晚安……', '早……', '到底几点了？！', '让不让鸟睡了？！'];
/** What the hero says when he first stands on what isn't seen, and when he does so again elsewhere. */
const ON_AIR = ['咦？我踩着空气？', '看不见，但是确实有！'];

/** 虽然看不见，但是确实有 Day and night have half of the way each. The box shows one or the other; both are always there. */
export class map518 extends mapBase {
  nodeBird = bind();
  nodeBox = bind();
  nodeWorld1 = bind();
  nodeWorld2 = bind();

  private _swaps = 0;
  private _onAir: Node[] = [];

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeWorld2.opacity = 0;
    onTap(this.nodeBox, () => this._swapWorlds());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  private _swapWorlds(): void {
    for (const world of [this.nodeWorld1, this.nodeWorld2]) world.opacity = 255 - world.opacity;
    wobble(this.nodeBox);
    mgrSound.play(SWAP_SOUND);
    this.nodeBird.runAction(jumpBy(0.3, 0, 0, 24));
    const greeting = GREETINGS[Math.min(this._swaps++, GREETINGS.length - 1)];
    cutScene(this, say(this.nodeBird, greeting, { hold: 0.9 }));
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role || this._role.jumpCount > 0) return;
    const hidden = [this.nodeWorld1, this.nodeWorld2].find(({ opacity }) => opacity === 0)!;
    const stone = hidden.children.find((thing) => standsOn(this.nodeRole, thing));
    if (!stone || this._onAir.includes(stone)) return;
    const line = ON_AIR[this._onAir.length];
    this._onAir.push(stone);
    if (line) remark(this.nodeRole, line);
  }

  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const block = payload!.selfCollider!.node;
    changeLook(block);
    puff(block, block.worldPosition);
    remark(this.nodeRole, this.nodeWorld2.opacity > 0 ? '哎哟！' : '哎哟！\n撞到了也不现形？');
  }
}

const standsOn = (hero: Node, { x, y, width, anchorY }: Node) =>
  anchorY === 1 && Math.abs(hero.x - x) < width / 2 && Math.abs(hero.y - y) < 3;
