import {
  all,
  call,
  delay,
  jumpBy,
  moveBy,
  moveTo,
  on,
  put,
  quadOut,
  RopeJoint,
  until,
} from '@/engine';
import { bind, registerTouchHandler } from '@/framework';
import { GameClickBalloon1 } from '@/level/components/GameClickBalloon1';
import {
  appear,
  cutScene,
  GROUND_Y,
  onTap,
  overlaps,
  remark,
  type Saying,
  say,
  sound,
  TRIED,
  thinkBack,
  vanish,
  wobble,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { DanglingKeyLevel } from '@/sets/danglingKey';

/** What he says to whoever pokes the balloon that is still needed, by what hangs on it. */
const SPARE = {
  pot: ['别戳破！\n万一用得上呢', '它劲儿真大，\n花盆都快拎走了'],
  key: ['别戳！钥匙\n还挂着呢'],
  nothing: ['空着手飘，\n多浪费'],
};

/** Of things that a finger alone can't fetch. */
const OUT_OF_REACH = {
  flying: '拖不动！\n红气球不放手',
  spiked: '扎手！\n别徒手捞',
  hanging: '挂稳了，\n我自己跳着拿',
};
/** Pixels from his middle to the string, and above his feet to the balloon, at which it pulls at him. */
const TUG = { reach: 45, below: 200 };
/** Pixels to either side of the key at which the balloon was meant for it. */
const NEAR_MISS = 90;
/** px/s by which it gets him on tiptoe. */
const TIPTOE = 170;
const BESIDE_HIM: Saying = { at: { x: 44, y: 60 }, toThe: 'right' };

/** After an attempt lost without the key, and after one lost with the door already open. */
const REGRETS = { keyless: '金币又不会跑，\n先弄钥匙！', greedy: '门都开了……\n我还惦记那一块钱！' };
/** To the loose balloon, hung on the coin. */
const STUCK = ['拽不动！\n底下还连着啥？', '再拽，气球\n都要哭了'];

/** Once the card of the win is open. The chest is set down on the grass beside the pit. */
const RICHES = { after: 0.9, x: 144, hop: 45, sound: 141 };

/** Pixels to either side of the key within which he jumps at it, and the height at which that is in vain. */
const UNDER_KEY = 160;
const HIGH_UP = 110;
const BESIDE_KEY: Saying = { at: { x: 46, y: 0 }, toThe: 'right' };

/**
 * 富贵险中求 Burst its balloon, and the key drops among the spikes. The other balloon can be tied to it: then it hangs
 * above them, and the hero snatches it on his leap across.
 */
export class map036 extends DanglingKeyLevel {
  nodeChest = bind();
  nodeCoin = bind();
  /** The yellow balloon, once more, for the win. */
  nodeLift = bind();

  private _pokes = 0;
  private _bReached = false;
  private _bTugged = false;
  private _bHeld = false;
  private _tugs = 0;

  override jump(): void {
    super.jump();
    const { nodeKey, nodeRole } = this;
    const isUnderKey = Math.abs(nodeRole.x - nodeKey.x) < UNDER_KEY && nodeKey.y > HIGH_UP;
    if (this._bReached || !isUnderKey) return;
    this._bReached = true;
    // Beside it: under it he flies, and sees where he lands.
    remark(nodeKey, '富贵在此，\n够不着吧~', 1.4, BESIDE_KEY);
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { context } = sceneOf(this);
    thinkBack(this, context.kept ? REGRETS.greedy : REGRETS.keyless);
    context.kept = undefined;
    const { nodeKey, nodeRole } = this;
    onTap(this.find('balloon2')!, () => {
      const lines = SPARE[this._cargo];
      remark(nodeRole, lines[this._pokes++ % lines.length]);
    });
    nodeKey.on(TRIED, () => this._leaveIt());
    registerTouchHandler(this.find('balloon1')!, (event) => {
      if (event.isPull()) this._leaveIt();
    });
    cutScene(
      this,
      until(() => nodeKey.y < GROUND_Y),
      say(nodeRole, '糟了！得把它吊上来', { hold: 1.6 }),
    );
  }

  override onMsgGameKeyOpenDoor(): void {
    super.onMsgGameKeyOpenDoor();
    sceneOf(this).context.kept = true;
  }

  private _leaveIt(): void {
    const isHanging = this._cargo === 'key';
    const where = isHanging ? 'hanging' : this.nodeKey.y < GROUND_Y ? 'spiked' : 'flying';
    remark(this.nodeRole, OUT_OF_REACH[where]);
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    const bWasHeld = this._bHeld;
    this._bHeld = this._isBalloonHeld;
    if (bWasHeld && !this._bHeld) this._answerBalloon();
    const bWasTugged = this._bTugged;
    this._bTugged = this._isTugged;
    if (!this._bTugged || bWasTugged || Math.abs(this._role.velocity.y) > 1) return;
    this._role.velocity = { x: this._role.velocity.x, y: TIPTOE };
    remark(this.nodeRole, '我太重啦！', 1.4, BESIDE_HIM);
  }

  /** The player holds the loose balloon over him. */
  private get _isTugged(): boolean {
    const [balloon, hero] = [this.find('balloon2')!, this.nodeRole];
    const above = balloon.y - hero.y;
    const isOverHim = Math.abs(balloon.x - hero.x) < TUG.reach && above > 0 && above < TUG.below;
    return this._isBalloonHeld && isOverHim && this._cargo === 'nothing';
  }

  private get _isBalloonHeld(): boolean {
    return this.find('balloon2')!.getComponent(GameClickBalloon1)!._bDraged;
  }

  /** It was let go with nothing on its string, which has dangled above the key or the coin. */
  private _answerBalloon(): void {
    const { nodeKey: key, nodeRole: hero, nodeCoin: coin } = this;
    if (this._cargo !== 'nothing') return;
    const way = Math.abs(this.find('balloon2')!.x - key.x);
    const isKeyMissed = key.active && key.y < GROUND_Y && way < NEAR_MISS;
    if (isKeyMissed) remark(hero, '哎呀！绳子\n没碰着钥匙');
    else if (overlaps(this.find('balloon2Rope')!, coin))
      remark(hero, STUCK[this._tugs++ % STUCK.length]);
  }

  /** 富贵险中求: all the time it lay under the spikes, and the coin on top. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeChest: chest, nodeCoin: coin, nodeLift: lift } = this;
    const balloon = this.find('balloon2')!;
    const onLid = { x: chest.x, y: chest.y + chest.height };
    cutScene(
      this,
      delay(RICHES.after),
      vanish(balloon),
      on(lift, put({ x: balloon.x, y: balloon.y })),
      appear(lift),
      on(lift, moveTo(0.6, onLid.x, onLid.y).ease(quadOut)),
      appear(chest),
      sound(RICHES.sound),
      all(
        ...[chest, lift, coin].map((thing) =>
          on(thing, jumpBy(1, RICHES.x - chest.x, GROUND_Y - chest.y, RICHES.hop)),
        ),
      ),
      vanish(chest.find('shut')!, coin),
      appear(chest.find('open')!),
      call(() => wobble(chest, null)),
      on(lift, moveBy(1.5, 0, 500)),
    );
  }

  private get _cargo(): keyof typeof SPARE {
    const rope = this.find('balloon2')!.getComponent(RopeJoint)!;
    if (!rope.enabled) return 'nothing';
    return rope.connectedBody?.node === this.nodeKey ? 'key' : 'pot';
  }
}
