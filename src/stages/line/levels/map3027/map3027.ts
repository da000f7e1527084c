import { all, call, fadeIn, hide, jumpTo, on, seq, until } from '@/engine';
import { bind } from '@/framework';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, hush, play, remark, say, sound, splash, wobble } from '@/level/kit';
import { flyTo } from '@/level/motion/flight';
import { bodyOf, LineLevel, letGo } from '@/stages/line/kit';

/** Out of the bush: seconds, where to, and how high. */
const LEAP = { seconds: 0.3, x: -100, y: -200, height: 50 };
const LEAP_SOUND = 121;
/** Times the hero's pace. */
const THIEF_PACE = 1.5;
/** x beyond which the thief has got away, and at which the hero then gives up the chase. */
const GONE = 600;
const AT_THE_DOOR = 350;
/** Pixels below the bank from which the hero doesn't come back. */
const LOST = 12;

/** A thief runs off with the key and leaps the river. A bridge is only half of it: he needs a dead end. */
export class map3027 extends LineLevel {
  nodeDoorEnd = bind();
  nodeGround = bind();
  nodeKey = bind();
  nodeRoleMonster = bind();
  nodeBush = bind();
  nodeSharks = bind();

  override complaint = '还我钥匙！重来吧';
  override advice = '他跑得快，可不会穿墙';
  override taunt = ['CC_nodeRoleMonster', '草丛里还是没有人哦~'] as const;
  override cheer = ['CC_nodeRoleMonster', '我改行！我改行！'] as const;

  private _bRoleMonsterMove = false;
  private _bJump = false;
  private _bKeyFollow = false;

  override init(): void {
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.keyTaked]]: this.onMsgKeyTaked,
    });
    this.greet(
      1.4,
      call(() => wobble(this.nodeBush)),
      say(this.nodeBush, '草丛里没有人哦~', { hold: 2.4 }),
    );
  }

  override onFirstStroke(): void {
    const thief = this.nodeRoleMonster;
    const { seconds, x, y, height } = LEAP;
    this.setOff();
    cutScene(this, hush(this.nodeBush));
    cutScene(
      this,
      sound(LEAP_SOUND),
      on(thief, all(fadeIn(seconds), jumpTo(seconds, x, y, height))),
      play(thief, 'walk'),
      call(() => letGo(thief)),
      call(() => (this._bRoleMonsterMove = true)),
      until(() => this._bKeyFollow && thief.x > GONE && this.nodeRole.x > AT_THE_DOOR),
      this.giveUp(),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bRoleMonsterMove) this.updateMonster(dt);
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
    if (this._bKeyFollow || this.nodeKey.getComponent(GameKey)!.bTake) return;
    this._bKeyFollow = true;
    remark(this.nodeRoleMonster, '归我啦！', 0.9);
  }

  onMsgKeyTaked(): void {
    if (this._bKeyFollow) remark(this.nodeRoleMonster, '抢劫啊！');
    this._bKeyFollow = false;
    const { nodeRole: hero, nodeGround: bank, nodeDoorEnd } = this;
    const exit = nodeDoorEnd.getComponent(GameDoorEnd)!;
    cutScene(
      this,
      until(() => exit._bOpened || hero.y < bank.y - LOST),
      call(() => exit._bOpened || this._feedKey()),
    );
  }

  /** No lock opens for somebody who lies in the water: the shark has the key for dessert. */
  private _feedKey(): void {
    const { nodeKey: key, nodeDoorEnd: exit, nodeSharks: sharks } = this;
    const [shark] = sharks.children;
    const locked = this.find('nodeDoorFalse')!;
    exit.active = false;
    locked.stopAllActions();
    locked.active = true;
    locked.opacity = 255;
    key.stopAllActions();
    key.scale = 1;
    key.runAction(
      seq(
        flyTo(shark),
        call(() => splash(key)),
        call(() => remark(shark, '还送钥匙当甜点！', 2)),
        hide(),
      ),
    );
  }
}
