import {
  call,
  delay,
  destroySelf,
  fadeOut,
  forever,
  meanwhile,
  type Node,
  on,
  seq,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  cutScene,
  face,
  hush,
  lockHero,
  play,
  remark,
  Speech,
  say,
  setBodily,
  startOver,
  walkTo,
  win,
} from '@/level/kit';
import { showLevelTip } from '@/level/showLevelTip';
import { atTheTill, brawl, isStoodOn } from '@/sets/queue';
import { Bottle } from './Bottle';
import { keep, launch, putTeaToCustom, sprayAway, swallow } from './serving';

/** Seconds from one bottle to the next. */
const SERVING = 3;
const WAY_OUT = 400;
const ORDER = '来一瓶汽水';

/** 想要一瓶快乐水. Four bottles would do for four, if the third didn't drink two. Unless his first is shaken. */
export class map110 extends mapBase {
  nodeBubble = bind(Speech);
  nodeGirlSpine = bind();
  nodeMonster1 = bind();
  nodeMonster2 = bind();
  nodeMonster3 = bind();
  nodeTea1 = bind(Bottle);
  nodeTea2 = bind(Bottle);
  nodeTea3 = bind(Bottle);
  nodeTea4 = bind(Bottle);

  /** Those who still wait, and the bottles that are left. */
  private monsters: Node[] = [];
  private _bottles: Bottle[] = [];
  private _places: number[] = [];
  private _bDead = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.monsters = [this.nodeMonster1, this.nodeMonster2, this.nodeMonster3];
    this._places = this.monsters.map(({ x }) => x);
    this._bottles = [this.nodeTea1, this.nodeTea2, this.nodeTea3, this.nodeTea4];
    for (const bottle of this._bottles) {
      bottle.onRefused = () => remark(this.nodeGirlSpine, '开卖了就不许碰！');
      bottle.onShaken = () => remark(this.nodeGirlSpine, '喂！\n不识字吗？');
    }
    this.controls.onFirstMove(() => this.tryStartGame());
    atTheTill(
      this,
      () => !this.monsters.length && this._bottles.length > 0 && !this._bDead,
      () => this._sell(),
    );
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  tryStartGame(): void {
    for (const bottle of this._bottles) bottle.putOnSale();
    this.nodeBubble.say(ORDER);
    const serve = call(() => this.moveMonster());
    cutScene(this, forever(seq(delay(SERVING), serve)));
  }

  // --- the queue

  moveMonster(): void {
    if (this._bDead || !this.monsters.length) return;
    const bottle = this._bottles.shift()!;
    if (bottle.isShaken) this._spray(bottle.node);
    else if (bottle === this.nodeTea3) this._drinkUp(bottle.node);
    else this._serveAndMoveUp(bottle.node);
    if (!this._bottles.length) this._despair();
  }

  private _despair(): void {
    const words = startOver('他一个人要了两瓶！重来吧');
    cutScene(this, delay(1.5), say(this.nodeRole, words, { hold: 2.5 }));
  }

  private _drinkUp(bottle: Node): void {
    cutScene(
      this,
      putTeaToCustom(bottle, this.nodeMonster3),
      delay(0.3),
      swallow(bottle),
      delay(0.3),
      call(() => this.nodeBubble.say('再来一瓶')),
    );
  }

  private _serveAndMoveUp(bottle: Node): void {
    const first = this.monsters.shift()!;
    const moveUp = this.monsters.map((customer, i) =>
      meanwhile(
        walkTo(customer, this._places[i]),
        call(() => void (i === 0 && this.nodeBubble.say(ORDER))),
      ),
    );
    setBodily(first, false);
    cutScene(
      this,
      putTeaToCustom(bottle, first),
      delay(0.3),
      keep(bottle, first),
      hush(this.nodeBubble.node),
      ...moveUp,
      walkTo(first, first.x + WAY_OUT, { gait: 'banzhuan_walk' }),
      on(first, fadeOut(0.2), destroySelf()),
    );
  }

  private _spray(bottle: Node): void {
    const queue = this.monsters.splice(0);
    const [first] = queue;
    this.nodeBubble.hush();
    if (first === this.nodeMonster3) {
      cutScene(this, putTeaToCustom(bottle, first), launch(bottle, first));
      return;
    }
    this._bDead = true;
    cutScene(
      this,
      lockHero(),
      putTeaToCustom(bottle, first),
      sprayAway(bottle, queue),
      play(this.nodeGirlSpine, 'jingya', 'idle'),
      say(this.nodeRole, startOver('客人全喷飞了！\n重来吧'), { hold: 2.5 }),
    );
  }

  // --- the hero

  /** He has touched a customer. */
  onMsgGameMap1(payload?: TriggerPayload): void {
    if (this._bDead || !isStoodOn(payload!.selfCollider!.node, this.nodeRole)) return;
    this._bDead = true;
    cutScene(this, brawl(this.nodeRole));
  }

  /** He has come to the counter. */
  onMsgGameMap2(): void {
    if (this._bDead) return;
    if (this.monsters.length) showLevelTip('请在后面排队哦~');
    else if (!this._bottles.length) showLevelTip('没有汽水了~');
  }

  private _sell(): void {
    const { nodeRole: hero, nodeBubble: bubble } = this;
    bubble.say(ORDER);
    cutScene(
      this,
      lockHero(),
      face(hero, 'right'),
      delay(0.5),
      meanwhile(putTeaToCustom(this._bottles[0].node, hero)),
      delay(1.5),
      hush(bubble.node),
      win(),
    );
  }
}
