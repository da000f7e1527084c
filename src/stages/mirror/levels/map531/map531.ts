import { call, delay, forever, moveBy, RigidBody, seq, until } from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, remark, splash, startOver, vanish, wobble } from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';

/** px/s: he jumps 220 px high here. */
const JUMP_SPEED = 650;
/** Seconds from one wobble of the loose island to the next. */
const BECKON_EVERY = 4;
/** Pixels by which the exit dodges him. */
const SLIP = 120;
/** Heights of the island's top at which it meets the sea, and is gone. */
const SEA = { surface: -215, deep: -420 };

/**
 * 飞跃还是坠落 Pulled down, the island sinks under him and the exit dodges his leap. It has to go up, as a step to the
 * clouds; and from there he doesn't leap, but falls.
 */
export class map531 extends mapBase {
  nodeDoorEnd = bind();
  nodeGround = bind();
  nodePlatform2 = bind();

  private _bFalling = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._role.jumpSpeed1 = JUMP_SPEED;
    const beckon = call(() => this._bFalling || wobble(this.nodePlatform2, null));
    cutScene(this, forever(seq(delay(BECKON_EVERY), beckon)));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  onMsgGameMap1(): void {
    const { nodePlatform2: island, nodeRole: hero } = this;
    if (this._bFalling || !mgrGame.isAtBottom(hero, island)) return;
    this._bFalling = true;
    unregisterTouchHandler(island);
    remark(hero, '它在往下掉！', 0.6);
    cutScene(
      this,
      call(() => (island.getComponent(RigidBody)!.type = 'dynamic')),
      until(() => island.y < SEA.surface),
      call(() => splash(island)),
      until(() => island.y < SEA.deep),
      vanish(island),
      until(() => hero.x < island.x && this._role.jumpCount === 0 && hero.y > SEA.surface),
      call(() => remark(hero, startOver('岛沉了，只好重来'))),
    );
  }

  onMsgGameMap2(): void {
    for (const node of [this.nodeDoorEnd, this.nodeGround]) node.runAction(moveBy(0.3, SLIP, 0));
  }
}
