import {
  all,
  backOut,
  call,
  delay,
  fadeTo,
  forever,
  jumpTo,
  later,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  put,
  Sprite,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { appear, cutScene, freeHero, lockHero, relax, remark, say, sound, win } from '@/level/kit';
import { mgrShader } from '@/shell/effects/mgrShader';
import { mgrSound } from '@/shell/sound/mgrSound';
import { gather, summon } from './summoning';

const SOUND = { found: 330, burp: 265, end: 128 };
const PEARLS = 7;
/** The one that he has swallowed. */
const SWALLOWED = 'e11';
/** Seconds between his hiccups, once only that one is missing. */
const HICCUP_GAP = 4;

/** 召唤神龙 Seven pearls call the dragon. Six lie about, and the hero has eaten the seventh. */
export class map999 extends mapBase {
  nodeTargetOutParent = bind();
  nodeTargetInParent = bind();
  nodeFinalPoses = bind();
  nodeBgBlack = bind();
  nodeEndLight = bind();
  nodeDragonBg = bind();
  nodeDragon = bind();
  nodeBubble = bind();
  nodeTitle = bind();

  _count = 0;
  _bFull = false;
  private _bSwallowed = true;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  init(): void {
    for (const [i, slot] of this.nodeTargetInParent.children.entries()) {
      slot.getChildByName('bg')!.active = false;
      mgrShader.setGray(pictureOf(slot));
      slot.zIndex = 2 * i;
    }
    registerTouchHandler(this.nodeRole, this.onTouchRole, this);
    cutScene(
      this,
      forever(
        seq(
          delay(HICCUP_GAP),
          call(() => this._hiccup()),
        ),
      ),
    );
  }

  private _hiccup(): void {
    if (this._bSwallowed && this._count === PEARLS - 1) remark(this.nodeRole, '嗝~肚子好胀……');
  }

  onMsgGameMap1(payload?: TriggerPayload): void {
    mgrSound.play(SOUND.found);
    this.playNodeMove(payload!.selfCollider!.node);
  }

  onTouchRole(event: EventTouchEx): void {
    if (!event.isClick()) return;
    const hero = this.nodeRole;
    const pearl = this.nodeTargetOutParent.getChildByName(SWALLOWED)!;
    unregisterTouchHandler(hero);
    this._bSwallowed = false;
    cutScene(
      this,
      lockHero(),
      call(() => this._role.holdPose('zhuanshen01', false)),
      delay(0.3),
      sound(SOUND.burp),
      appear(pearl),
      later(() => on(pearl, put({ x: hero.x, y: hero.y + 35, scale: 0 }))),
      on(pearl, all(scaleTo(0.3, 1).ease(backOut), moveBy(0.3, 0, 30).ease(backOut))),
      relax(hero),
      call(() => this._role.playAni(['zhuanshen02', 'idle'], true)),
      freeHero(),
      delay(0.5),
      call(() => this.playNodeMove(pearl)),
    );
  }

  playNodeMove(pearl: Node): void {
    const slot = this.nodeTargetInParent.getChildByName(pearl.name)!;
    pearl.moveInto(this.nodeTargetInParent);
    pearl.zIndex = slot.zIndex + 1;
    cutScene(
      this,
      on(pearl, jumpTo(0.3, slot.x, slot.y + 20, 100), moveTo(0.5, slot.x, slot.y)),
      call(() => {
        pearl.destroy();
        mgrShader.setNormal(pictureOf(slot));
        this._count++;
        this.tryFull();
      }),
    );
  }

  tryFull(): void {
    if (this._bFull || this._count < PEARLS) return;
    this._bFull = true;
    cutScene(
      this,
      all(on(this.nodeBgBlack, fadeTo(0.5, 153)), on(this.nodeTitle, fadeTo(0.5, 0))),
      on(this.nodeEndLight, tweenTo(0.3, { height: 500 })),
      call(() => this.play1()),
    );
  }

  play1(): void {
    cutScene(
      this,
      gather(this.nodeTargetInParent.children, this.nodeFinalPoses, this.nodeEndLight),
      summon(this.nodeFinalPoses, this.nodeDragonBg, this.nodeDragon),
      meanwhile(say(this.nodeBubble, '这颗怎么\n还是热乎的？', { hold: 1.7 })),
      delay(2.4),
      sound(SOUND.end),
      win(),
    );
  }
}

const pictureOf = (slot: Node) => slot.getChildByName('spr')!.getComponent(Sprite)!;
