import { all, call, fadeIn, jumpTo, on, until } from '@/engine';
import { bind } from '@/framework';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, play, remark, sound } from '@/level/kit';
import { bodyOf, LineLevel, letGo } from '@/stages/line/kit';

/** Out of the bush: seconds, where to, and how high. */
const LEAP = { seconds: 0.3, x: -100, y: -200, height: 50 };
const LEAP_SOUND = 121;
/** Times the hero's pace. */
const THIEF_PACE = 1.5;
/** x beyond which the thief has got away, and at which the hero then gives up the chase. */
const GONE = 600;
const AT_THE_DOOR = 350;

/** A thief runs off with the key and leaps the river. A bridge is only half of it: he needs a dead end. */
export class map3027 extends LineLevel {
  nodeGround = bind();
  nodeKey = bind();
  nodeRoleMonster = bind();

  override taunt = ['CC_nodeRoleMonster', '草丛里还是没有人哦~'] as const;

  private _bRoleMonsterMove = false;
  private _bJump = false;
  private _bKeyFollow = false;

  override init(): void {
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.keyTaked]]: this.onMsgKeyTaked,
    });
  }

  override onFirstStroke(): void {
    const thief = this.nodeRoleMonster;
    const { seconds, x, y, height } = LEAP;
    this.setOff();
    cutScene(
      this,
      sound(LEAP_SOUND),
      on(thief, all(fadeIn(seconds), jumpTo(seconds, x, y, height))),
      play(thief, 'walk'),
      call(() => letGo(thief)),
      call(() => (this._bRoleMonsterMove = true)),
      until(() => this._bKeyFollow && thief.x > GONE && this.nodeRole.x > AT_THE_DOOR),
      this.giveUp('钥匙没了，重来吧'),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bRoleMonsterMove && !this.bCelebrated) this.updateMonster(dt);
  }

  updateMonster(dt: number): void {
    const { nodeRoleMonster: thief, nodeGround: bank, nodeKey: key } = this;
    thief.x += dt * this._role.moveSpeed1 * THIEF_PACE;
    if (!this._bJump && thief.x >= bank.x + bank.width / 2) {
      this._bJump = true;
      const body = bodyOf(thief);
      body.linearVelocity = { x: body.linearVelocity.x, y: this._role.jumpSpeed1 };
    }
    if (this._bKeyFollow) key.setPosition(thief.x, thief.y + thief.height + key.height / 2);
  }

  /** Something has touched the key. */
  onMsgGameMap1({ otherCollider }: TriggerPayload = {}): void {
    if (otherCollider?.node !== this.nodeRoleMonster) return;
    this._bKeyFollow = !this.nodeKey.getComponent(GameKey)!.bTake;
  }

  onMsgKeyTaked(): void {
    if (this._bKeyFollow) remark(this.nodeRoleMonster, '抢劫啊！');
    this._bKeyFollow = false;
  }
}
