import {
  type Action,
  backOut,
  call,
  delay,
  meanwhile,
  type Node,
  on,
  put,
  RigidBody,
  scaleTo,
  seq,
  type Vec2,
} from '@/engine';
import { bind, registerTouchHandler, unregisterTouchHandler } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  ActionPad,
  animate,
  appear,
  cutScene,
  fling,
  freeHero,
  GroundShadow,
  hit,
  hold,
  lastWord,
  lockHero,
  lose,
  onTap,
  play,
  puff,
  Retort,
  remark,
  say,
  setBodily,
  TRIED,
  vanish,
  WithinReach,
  walkTo,
  wobble,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { mgrDirector } from '@/shell/director/mgrDirector';

const CRACK_SOUND = 270;
/** px/s at which the stone breaks the key: a fall of 130 px. */
const SMASHING = 500;
/** Pixels to either side at which the pieces land. */
const APART = 25;
/** px/s at which they then fly apart, and the x from which the ring doesn't: he shall not get it by luck. */
const FLY = { x: 130, y: 300, until: 80 };
const BROKEN = '断成两截了！\n有一截还挺圆……';
/** px/s at which the stone hops off them: away from the monster, unless it is near the left edge. */
const BOUNCE = { x: 190, y: 340, turnsAt: -300 };
/** px/s of the monster. */
const STRIDE = 400;
/** Pixels between the two within which the monster feels the bat. */
const BAT_REACH = 190;
/** Pixels between him and a thing that he hits with it. */
const SWING_REACH = 110;
/** The bat in his hand: over his shoulder, and along his arm for the seconds of a swing. */
const IN_HAND = { rest: { x: -30, y: -19, angle: 235 }, swing: { x: 33, y: -14, angle: 0 } };
const SWING_TIME = 0.9;
const RETORTS = {
  CC_nodeMonsterSpine: ['别戳，痒！\n圆的呢？', '我肚子是圆的，\n可不能给我自己'],
  CC_nodeDoorEnd: ['先把毛球哄走，\n他挡着我风景了', '他就要个圆的，\n多大点事'],
  crate: ['晃起来哐哐响，\n里面有货！', '敲不开……\n举高点松手呢？'],
};
/** What he thinks of the finds, which the finger also carries. */
const FINDS = {
  CC_nodeStone: ['够沉！\n砸点什么好呢？', '举得越高，\n砸得越狠'],
  CC_nodeKey: ['圆？\n这头圆，那头扎手', '掰不断……\n我手劲太小'],
  CC_nodeKeyBad1: '这截不圆',
  CC_nodeKeyBad2: '圆的！\n快给他送去',
};
/** The exit, once nobody stands before it. */
const FREE = '风景真好！\n请进请进~';
/** The buttons of the frame are round, too; he gets them no further than to his mouth. */
const BUTTONS = {
  nodeBtnTip: '我要圆的，\n不要问号',
  nodeBtnRestart: '这个我咬过！\n一口下去全重来了',
  nodeBtnStop: '咬了它，\n我就定住啦',
  nodeTouchJump: '圆是圆……\n给了我，你拿啥跳？',
  nodeTouchLeft: '圆是圆……\n给了我，你咋走路？',
  nodeTouchRight: '圆是圆……\n给了我，你咋走路？',
} as const;
/** Pixels around his feet within which a finger offers him something. */
const MOUTH = { reach: 130, height: 230 };
const UNINVITED = '空着手还想过？！';
/** Off on the right, back on the left, once the card of the win is open. */
const ROUND_TRIP = {
  after: 1,
  from: 420,
  beside: 150,
  speed: 260,
  line: '转了一圈又回来啦！\n原来地球也是圆的！',
};

/** 帮助毛球怪 His sentence has no full stop any more, and he takes no second offer. But a key is partly round. */
export class map536 extends mapBase {
  buttonShoot = bind(ActionPad, this.onTouchButtonShoot);
  nodeBubble = bind();
  nodeDoorEnd = bind();
  nodeGroud = bind();
  nodeKey = bind();
  nodeKeyBad1 = bind();
  nodeKeyBad2 = bind();
  nodeMonster = bind();
  nodeQB = bind();
  nodeStone = bind();

  private allItems: Node[] = [];
  private _boxFallCount = 0;
  private _bMonsterAction = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.buttonShoot.palesWithPads = true;
    this.allItems = [this.nodeQB, this.nodeStone, this.nodeKey];
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
    this.nodeBubble.on(TRIED, () =>
      remark(this.nodeMonster, '我的话里没有圆的，\n句号上次就吃掉啦！'),
    );
    // There is a ball in it.
    this.find('labelDesc')!.on(TRIED, () => remark(this.nodeMonster, '“球”是我的名字，\n不许拆！'));
    this._answerPokes();
    this._refuseButtons();
    cutScene(this, delay(1), on(this.nodeBubble, scaleTo(0.3, 1).ease(backOut)));
  }

  private _answerPokes(): void {
    const { nodeRole: hero } = this;
    const { crate, ...others } = RETORTS;
    for (const [name, line] of Object.entries(others)) {
      this.find(name)!.addComponent(Retort, { line });
    }
    const ponder = (thing: Node, line: string | string[]) => {
      thing.addComponent(Retort, { line, by: hero });
      onTap(thing, () => thing.emit(TRIED));
    };
    for (const { node } of this.getComponentsInChildren(GameBoxFall)) ponder(node, crate);
    for (const [name, line] of Object.entries(FINDS)) ponder(this.find(name)!, line);
  }

  private _refuseButtons(): void {
    const { nodeMonster: monster } = this;
    const scene = sceneOf(this);
    const isAtMouth = ({ x, y }: Vec2) => Math.abs(x) < MOUTH.reach && y > 0 && y < MOUTH.height;
    for (const [name, line] of Object.entries(BUTTONS)) {
      const button = scene[name as keyof typeof BUTTONS];
      registerTouchHandler(button, (event) => {
        if (this._bMonsterAction || !event.isPull()) return;
        if (!isAtMouth(event.getLocationIn(monster))) return;
        wobble(button);
        remark(monster, line, 2, { about: button });
      });
    }
  }

  /** He wanted something round, and has found the largest. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeMonster: monster, nodeDoorEnd: door } = this;
    const { after, from, beside, speed, line } = ROUND_TRIP;
    monster.stopAllActions();
    cutScene(
      this,
      delay(after),
      on(monster, put({ x: door.x - from })),
      walkTo(monster, door.x - beside, { speed }),
      play(monster, 'dance'),
      lastWord(monster, line, { at: { x: -70, y: 110 }, toThe: 'left' }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 120, width: 760 };
  }

  // --- the finds

  onMsgGameBoxFall({ boxRef }: { boxRef: GameBoxFall }): void {
    const item = this.allItems[this._boxFallCount++];
    if (item) this._reveal(item, boxRef.node.x);
  }

  private _reveal(item: Node, x: number): void {
    cutScene(this, on(item, put({ x, y: this.nodeGroud.y })), appear(item));
  }

  onMsgGameMap3(touch?: TriggerPayload): void {
    const { nodeStone: stone, nodeKey: key } = this;
    if (touch?.otherCollider?.node !== stone || !key.active) return;
    if (stone.getComponent(RigidBody)!.linearVelocity.y > -SMASHING) return;
    puff(key, key.worldPosition, CRACK_SOUND);
    key.active = false;
    this._reveal(this.nodeKeyBad1, key.x - APART);
    this._reveal(this.nodeKeyBad2, key.x + APART);
    // It bounces, or it would lie on what it has made.
    const aside = stone.x > BOUNCE.turnsAt ? -1 : 1;
    cutScene(
      this,
      call(() => {
        toss(stone, BOUNCE.x * aside, BOUNCE.y);
        toss(this.nodeKeyBad1, -FLY.x, FLY.y);
        toss(this.nodeKeyBad2, key.x < FLY.until ? FLY.x : 0, FLY.y);
      }),
      say(this.nodeRole, BROKEN, { passing: true }),
    );
  }

  // --- the bat, which is good for nothing

  onMsgGameMap2(): void {
    const { nodeQB: bat } = this;
    this.buttonShoot.show();
    unregisterTouchHandler(bat);
    for (const part of [GameDragBody, WithinReach, GroundShadow]) bat.removeComponent(part);
    cutScene(this, hold(this.nodeRole, bat, IN_HAND.rest));
  }

  onTouchButtonShoot(): void {
    const { nodeRole: hero, nodeMonster: monster, nodeQB: bat } = this;
    if (this.controls.isLocked('jump') || this._role.bHelpless) return;
    this.controls.releaseAll();
    animate(hero, 'bangqiu_ji01', 'bangqiu_ji02', 'bangqiu_ji03', 'idle');
    bat.stopAllActions();
    bat.runAction(seq(put(IN_HAND.swing), delay(SWING_TIME), put(IN_HAND.rest)));
    if (this._bMonsterAction) return;
    if (monster.x - hero.x < BAT_REACH) remark(monster, '给我扇风呢？');
    else if (this._hitsSomething())
      remark(hero, '球棒太轻，砸不动！', 1.6, { below: true, toThe: 'right' });
  }

  private _hitsSomething(): boolean {
    const crates = this.getComponentsInChildren(GameBoxFall).filter(({ bBroken }) => !bBroken);
    return [this.nodeStone, this.nodeKey, ...crates.map(({ node }) => node)].some(
      (thing) => thing.active && Math.abs(thing.x - this.nodeRole.x) < SWING_REACH,
    );
  }

  // --- the monster

  onMsgGameMap1(touch?: TriggerPayload): void {
    const node = touch?.otherCollider?.node;
    if (!node || this._bMonsterAction) return;
    if (node === this.nodeRole) {
      const refuse = say(this.nodeMonster, UNINVITED, { hold: 0.9 });
      this._react(meanwhile(refuse), delay(0.5), ...this._kick());
    } else if (node === this.nodeKeyBad2) this._react(vanish(node), ...this._leave());
    else if (node === this.nodeKeyBad1 || this.allItems.includes(node))
      this._react(vanish(node), ...this._charge());
  }

  private _react(...steps: Action[]): void {
    this._bMonsterAction = true;
    const stepOut = call(() => setBodily(this.nodeMonster, false));
    cutScene(this, lockHero(), stepOut, vanish(this.nodeBubble), ...steps);
  }

  private _leave(): Action[] {
    const { nodeMonster: monster } = this;
    return [
      meanwhile(say(monster, '就是它！', { hold: 0.5 })),
      play(monster, 'dance'),
      delay(0.5),
      freeHero(),
      call(() => void (this.nodeDoorEnd.getComponent(Retort)!.line = FREE)),
      walkTo(monster, mgrDirector.width, { speed: STRIDE }),
    ];
  }

  private _charge(): Action[] {
    const { nodeMonster: monster, nodeRole: hero } = this;
    return [
      meanwhile(say(monster, '你糊弄我？', { hold: 0.7 })),
      walkTo(monster, hero, { speed: STRIDE, short: (hero.width + monster.width) / 2 }),
      ...this._kick(),
    ];
  }

  private _kick(): Action[] {
    const { nodeRole: hero } = this;
    return [play(this.nodeMonster, 'timen', 'idle'), delay(0.3), hit(hero), fling(hero), lose(0.8)];
  }
}

function toss(thing: Node, x: number, y: number): void {
  thing.getComponent(RigidBody)!.linearVelocity = { x, y };
}
