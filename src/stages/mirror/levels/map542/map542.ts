import {
  all,
  call,
  delay,
  meanwhile,
  moveTo,
  on,
  quadIn,
  rotateBy,
  scaleTo,
  seq,
  until,
} from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameWaterMaker2 } from '@/level/components/GameWaterMaker2';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  AnswersTry,
  appear,
  cutScene,
  type Draggable,
  dragAndDrop,
  lastWord,
  lockHero,
  lose,
  pose,
  Retort,
  remark,
  say,
  setBodily,
  sound,
  TRIED,
  vanish,
} from '@/level/kit';
import { flood, hopAshore, POOL, popCork } from '@/sets/pool';

/** From the door's foot: what lies to the right and between these heights is sucked in, however far away. */
const SUCTION = { right: 20, below: 10, above: 200, sound: 193 };
/** Height of the door below which it gets hold of the water, and seconds until the pool is full. */
const FLOOD = { from: 15, seconds: 3 };
/** Seconds between two drops of the tap. */
const DRIP = 1;
/** Seconds for which he watches the open door before he says what is wrong with it. */
const PONDER = 2;
const RETORTS = {
  parasol: ['晒太阳呢，\n别挡光', '我？我没坐稳，\n风大点就飞'],
  ring: ['浮力太大，\n怪我咯？', '水在哪儿呢？\n我都晒干了'],
};
/** What he thinks of the pool, and of the tap: open, and once the pool is full without it. */
const PONDERS = {
  tiles: ['水躺在底下，\n谁能把它叫起来？', '这么浅，\n要是有东西能吸……'],
  CC_nodeWaterBegin: ['拧到头了！\n一秒一滴，不还价', '滴答。滴答。\n……我先睡会儿'],
  outdone: '滴了半天，\n不如门吸一口！',
};
/** What the exit says down in the pool, and ashore. */
const EXIT_SAYS = { low: '泡澡呢，\n别敲门！', ashore: '地上真凉快，\n快进来！' };
const BURP = '嗝~\n不是故意的……';
/** The open door is hungry still, once the card of the win is open. */
const SNACK = { after: 0.9, seconds: 0.9, line: '我的伞！！' };

/** 浮力太大. The tap only drips. The open door above the pool sucks the water up, if it hangs low enough; and the hero as well. */
export class map542 extends mapBase {
  nodeDoorEnd = bind();
  nodeDoorFalse = bind();
  nodeDoorFalseSpine = bind(GameDoor);
  nodeGroudUp = bind();
  nodePoolFront = bind();
  nodeSaizi = bind();
  nodeSpout = bind();
  nodeWaterBegin = bind(GameWaterMaker2);
  nodeWaterRoot = bind();
  nodeXL = bind();

  private _bXi = false;
  private _drag: Draggable = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const door = this.nodeDoorFalse;
    this.nodeWaterBegin.generateSpacing = DRIP;
    this.controls.onFirstMove(() => this.tryPlayJump());
    this._answerPokes();
    this._drag = dragAndDrop(door, {
      threshold: 15,
      axis: 'y',
      bounds: { bottom: POOL.rim, top: door.y },
      miss: 'stay',
      onTap: () => this.onTouchDoorFalse(),
    });
    this.registerListeners({ [GameMsgStrs[GameMsgIds.water]]: this._drip });
  }

  private _answerPokes(): void {
    const { nodeDoorEnd: exit } = this;
    for (const [name, line] of Object.entries(RETORTS)) {
      this.find(name)!.addComponent(Retort, { line });
    }
    this.find('tiles')!.getComponent(Retort)!.line = PONDERS.tiles;
    exit.on(TRIED, () => remark(exit, exit.y < POOL.rim - 1 ? EXIT_SAYS.low : EXIT_SAYS.ashore));
  }

  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeDoorFalse: door } = this;
    const { after, seconds, line } = SNACK;
    const parasol = this.find('parasol')!;
    cutScene(
      this,
      delay(after),
      call(() => this.nodeDoorFalseSpine.doOpen()),
      appear(this.nodeXL),
      sound(SUCTION.sound),
      delay(0.5),
      meanwhile(lastWord(this.nodeDoorEnd, line, { toThe: 'right' })),
      on(
        parasol,
        all(
          moveTo(seconds, door.x, door.y + 62).ease(quadIn),
          rotateBy(seconds, 720),
          seq(delay(seconds / 2), scaleTo(seconds / 2, 0)),
        ),
      ),
      vanish(this.nodeXL),
      call(() => this.nodeDoorFalseSpine.doClose()),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 80, width: 800 };
  }

  tryPlayJump(): void {
    cutScene(
      this,
      hopAshore(this.nodeDoorEnd),
      call(() => remark(this.nodeRole, '门自己上岸了？！')),
    );
  }

  private _drip(): void {
    const { nodeRole: hero } = this;
    const { node: tap } = this.nodeWaterBegin;
    unregisterTouchHandler(tap);
    tap.addComponent(AnswersTry);
    tap.addComponent(Retort, { line: PONDERS.CC_nodeWaterBegin, by: hero });
    cutScene(this, popCork(this.nodeSaizi), delay(1), say(hero, '这得滴到明年……'));
  }

  onTouchDoorFalse(): void {
    const door = this.nodeDoorFalse;
    if (this.nodeDoorFalseSpine.bOpened) {
      this._sayTooHigh();
      return;
    }
    this.nodeDoorFalseSpine.doOpen();
    cutScene(
      this,
      delay(PONDER),
      call(() => this._sayTooHigh()),
    );
    cutScene(
      this,
      appear(this.nodeXL),
      sound(SUCTION.sound),
      until(() => door.y < FLOOD.from),
      call(() => this.onMsgGameWater()),
    );
  }

  private _sayTooHigh(): void {
    if (!this._bXi && this.nodeDoorFalse.y >= FLOOD.from) remark(this.nodeRole, '太高了，吸不到水');
  }

  onMsgGameWater(): void {
    const { nodeSpout: spout, nodeWaterBegin: tap } = this;
    this._drag.destroy();
    cutScene(
      this,
      appear(spout),
      flood([this.nodeGroudUp, this.nodeWaterRoot, this.nodePoolFront], FLOOD.seconds),
      vanish(spout, this.nodeXL),
      call(() => {
        this.nodeDoorFalseSpine.doClose();
        tap.bOpend = false;
        unregisterTouchHandler(tap.node);
        const drips = tap.node.getComponent(Retort);
        if (drips) drips.line = PONDERS.outdone;
      }),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role || !this.nodeXL.active) return;
    const { nodeDoorFalse: door, nodeRole: hero, nodeSpout: spout } = this;
    spout.height = door.y + spout.y - this.nodeWaterRoot.y + 20;
    const height = hero.y - door.y;
    const isCaught =
      hero.x > door.x + SUCTION.right && height > -SUCTION.below && height < SUCTION.above;
    if (isCaught && !this._bXi) this._suckIn();
  }

  private _suckIn(): void {
    const { nodeDoorFalse: door, nodeRole: hero } = this;
    this._bXi = true;
    this._drag.enabled = false;
    this._role.spineRef.y = -35;
    setBodily(hero, false);
    cutScene(
      this,
      lockHero(),
      pose(hero, 'flung'),
      on(hero, all(seq(moveTo(0.5, door.x, door.y + 62), scaleTo(0.5, 0)), rotateBy(1, 720))),
      meanwhile(say(door, BURP, { hold: 1.2 })),
      lose(0.8),
    );
  }
}
